using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A battle to look at skills: every one is cast in turn on monsters that stand still. <c>--open skills/axe</c> repeats one.</summary>
sealed class SkillShow(string wanted) : Component
{
    const float FirstAfter = 1, PauseSeconds = 1.5f, LongestCast = 6;

    static readonly Vector2 heroInWindow = new(0.31f, 0.52f);
    static readonly float[] places = [2.8f, 3.9f, 5.2f, 6.4f];

    readonly HeroController hero = new(new HeroModel { m_NameCode = "Knight", m_MaxHP = 1000, m_Dmg = 100, m_ASPD = 0.001f, m_CritChance = 0.2, m_CritDmg = 1 });
    readonly Label title = new("", Theme.Title) { Position = new(0, 120), Stretch = Stretch.Width, Align = At.Middle };

    public static Node Open(string skill)
    {
        var show = new SkillShow(skill);
        show.hero.Node.Add(new Node("camera") { new Camera { Middle = heroInWindow }, new SparringGround.Backdrop() });
        return new Node("skills") { show, show.hero.Node, new Canvas("titles") { show.title } };
    }

    protected override void Created()
    {
        InGameManager game = InGameManager.getInstance();
        (game.m_Hero, game.STAND_STILL) = (hero, true);
        EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyDie, enemy => Stage.Timers.After(1, () => Place(enemy.Node.Position)));
        foreach (float x in places) Place(new(x, Random.Shared.NextSingle() * 0.3f - 0.15f));
        Start(CastAll());
    }

    static void Place(Vector2 position)
    {
        EnemyModel stats = DBHelper.GetZombieModelByNameCode(position.X is < 3 or > 6 ? "slime1" : "goblin1")!;
        (stats.m_HP, stats.m_EnemyAtkType) = (3000, EnemyAttackType.None);
        GamePrefabManager.getInstance().SpawnEnemy(stats, position);
    }

    IEnumerator<Wait> CastAll()
    {
        SkillNameCode[] codes = wanted == "" ? [.. SkillUtils.All] : [Enum.Parse<SkillNameCode>(wanted)];
        yield return Wait.Seconds(FirstAfter);
        for (int i = 0; ; i++)
        {
            SkillModel model = DBHelper.GetSkillModelByNamecode(codes[i % codes.Length].ToString())!;
            title.Text = LanguageUtils.GetLocalizeShort(model.namecode, LanguageCategory.Skill);
            var cast = SkillUtils.GetSkillPrefByNamecode(model.m_NameCode)!.Take(Vector2.Zero).Get<SkillActiveController>()!;
            cast.StartSkill(model, hero, 0);
            yield return Wait.Seconds(Math.Min(model.m_Duration, LongestCast));
            cast.StopSkill();
            yield return Wait.Seconds(PauseSeconds);
        }
    }
}
