/*
 * Builds the parts of a battle and hangs them into one tree of nodes. Camera and splash come first
 * because the director takes them, and the others take the director.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Everything of the battle, from back to front of what needs what: the run owner comes last and begins.</summary>
static class BattleScene
{
    public static Node Build()
    {
        // InGameBase reads the game data without a null check, so its absence is dealt with before
        // anything is built.
        if (DBHelper.GetGameData() == null) OfflineMgr.InitData("");
        var camera = new GameCameraController();
        var splash = new BlackSplash();
        var director = new BattleController(camera, splash);
        var skills = new SkillController();
        var relics = new RelicSkillController();
        var pets = new PetBattleManager(director);
        // Skills, relics and pets go into the tree below as the same objects that listen here.
        director.Listeners.AddRange([new BattleMessages(director), skills, relics, pets, new CompanionHeroManager(director, camera), new BattleReports(director)]);
        return new Node("battle")
        {
            director.m_MapHolder,
            camera.Node,
            director.m_SkillHolder,
            new Node("director") { director, splash, new SpeedEffect(director), skills, relics, pets },
            new Node("conversation") { new ConversationManager(director, pets) },
            new Node("run") { new InGameBase(director, camera) },
        };
    }
}
