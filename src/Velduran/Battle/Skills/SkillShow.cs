/*
 * Sets up a battle without end in which skills, weapon acts or one hero can be watched. Open
 * builds the scene around a SkillShow, whose constructor finds out whether the name is a hero's;
 * Created then places the enemies and starts what fits the name. TryWeapons and CastAll are
 * endless loops that put a name into the title, play it, clear it away and go on to the next,
 * starting over after the last.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A battle to look at skills. <c>--open skills</c> casts all of them in turn, <c>--open skills/axe</c> repeats one, and
/// <c>--open skills/Knight</c> shows what that hero alone can do. <c>--open skills/weapons</c> plays the
/// <see cref="WeaponShow"/>, and <c>--open skills/Beam</c> one act of it.
/// </summary>
sealed class SkillShow : Component
{
    const float FirstAfter = 1, PauseSeconds = 1.5f;

    static readonly float[] places = [2.8f, 3.9f, 5.2f, 6.4f];

    readonly string wanted;
    readonly bool isAboutHero;
    readonly HeroController hero;
    readonly Label title = new("", Theme.Title) { Position = new(0, 120), Stretch = Stretch.Width, Align = At.Middle };

    SkillShow(string wanted)
    {
        this.wanted = wanted;
        isAboutHero = DBHelper.GetHeroConfigByNameCode(wanted) != null;
        // A hero on show fights with an ASPD of 0.7 and no regeneration. In the other shows 0.001
        // all but stills his own attacks, so that what is seen comes from the skill or weapon.
        hero = new(new HeroModel
        {
            m_NameCode = isAboutHero ? wanted : "Knight", m_Level = 1, m_MaxHP = 1000, m_Dmg = 100, m_ASPD = isAboutHero ? 0.7f : 0.001f,
            m_CritChance = 0.2, m_CritDmg = 1, m_HealthRegen = isAboutHero ? 0 : 10,
        });
    }

    public static Node Open(string wanted)
    {
        var show = new SkillShow(wanted);
        var camera = new GameCameraController();
        camera.StartFollow(show.hero.Node);
        return new Node("skills")
        {
            new MapBgController(ArtStore.Shared.Maps[0], pack: 1).Node, camera.Node, show, show.hero.Node,
            new Canvas("titles") { show.title },
        };
    }

    protected override void Created()
    {
        InGameManager game = InGameManager.getInstance();
        (game.m_Hero, game.STAND_STILL) = (hero, !isAboutHero);
        // A dead enemy is replaced a second later, so that the show does not run out of targets.
        EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyDie, enemy => Stage.Timers.After(1, () => Place(enemy.Node.Position.X)));
        foreach (float x in places) Place(x);
        // The order decides: a hero's name is taken first, then the weapon acts, and whatever is
        // left goes to CastAll as a skill.
        if (isAboutHero) HeroSkillController.ApplyHeroUniqueSkills(hero);
        else if (wanted == "weapons") Start(TryWeapons([.. WeaponShow.Names]));
        else if (WeaponShow.Names.Contains(wanted)) Start(TryWeapons([wanted]));
        else Start(CastAll());
    }

    void Place(float x)
    {
        // Of the starting places, 2.8 and 6.4 give slime1, while 3.9 and 5.2 give goblin1.
        EnemyModel stats = DBHelper.GetZombieModelByNameCode(x is < 3 or > 6 ? "slime1" : "goblin1")!;
        (stats.m_HP, stats.m_ATK, stats.m_EnemyAtkType) = (3000, 1, isAboutHero ? EnemyAttackType.Melee : EnemyAttackType.None);
        GamePrefabManager.getInstance().SpawnEnemy(stats, new(x, Anywhere.Between(-0.15f, 0.15f)));
    }

    IEnumerator<Wait> TryWeapons(string[] names)
    {
        var weapons = new WeaponShow(hero);
        Node.Add(new Node("weapons") { weapons });
        for (int i = 0; ; i++)
        {
            yield return Wait.Seconds(FirstAfter);
            title.Text = names[i % names.Length];
            yield return Wait.Seconds(weapons.Play(title.Text));
            weapons.Clear();
        }
    }

    IEnumerator<Wait> CastAll()
    {
        // A single name must be spelled as in SkillNameCode, or Enum.Parse throws.
        SkillNameCode[] codes = wanted == "" ? [.. SkillUtils.All] : [Enum.Parse<SkillNameCode>(wanted)];
        yield return Wait.Seconds(FirstAfter);
        for (int i = 0; ; i++)
        {
            SkillModel model = DBHelper.GetSkillModelByNamecode(codes[i % codes.Length].ToString())!;
            title.Text = LanguageUtils.GetLocalizeShort(model.namecode, LanguageCategory.Skill);
            SkillActiveController cast = SkillUtils.SpawnSkill(model, hero, 0)!;
            yield return Wait.Seconds(model.m_Duration);
            // The cast does not end by itself, so the loop stops it once the model's duration has
            // passed.
            cast.StopSkill();
            yield return Wait.Seconds(PauseSeconds);
        }
    }
}
