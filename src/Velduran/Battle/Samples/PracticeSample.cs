using Velduran.Engine;

namespace Velduran;

/// <summary>Four harmless monsters to try things on; whoever falls is replaced.</summary>
abstract class PracticeSample(HeroModel hero) : BattleSample(hero)
{
    const float RestSeconds = 1;

    /// <summary>Whether they strike, and the hero with them; otherwise all stand still.</summary>
    protected bool IsFight { get; init; }

    protected override void FirstFrame()
    {
        game.STAND_STILL = !IsFight;
        EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyDie, Replace);
        foreach (float x in (ReadOnlySpan<float>)[2.8f, 3.9f, 5.2f, 6.4f]) Stand(x);
    }

    /// <summary>One after the other, each under its name, and then from the beginning.</summary>
    /// <param name="page">Only this one; "" for all.</param>
    /// <param name="begin">Answers how many seconds it takes.</param>
    protected IEnumerator<Wait> InTurn(IEnumerable<string> pages, string page, Func<string, float> begin, Action end)
    {
        var title = new Label("", Theme.Title) { Position = new(0, 120), Stretch = Stretch.Width, Align = At.Middle };
        Overlay.Add(title);
        while (true)
            foreach (string name in page == "" ? pages : [page])
            {
                yield return Wait.Seconds(RestSeconds);
                title.Text = name;
                yield return Wait.Seconds(begin(name));
                end();
            }
    }

    void Replace(EnemyController fallen)
    {
        float x = fallen.Node.Position.X;
        StartAfter(RestSeconds, () => Stand(x));
    }

    void Stand(float x)
    {
        EnemyModel stats = Monster(x is < 3 or > 6 ? EnemyNameCode.slime1 : EnemyNameCode.goblin1, hp: 3000);
        (stats.m_ATK, stats.m_EnemyAtkType) = (1, IsFight ? EnemyAttackType.Melee : EnemyAttackType.None);
        Prefabs.SpawnEnemy(stats, new(x, Anywhere.Between(-0.15f, 0.15f)));
    }
}
