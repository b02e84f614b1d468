/*
 * Sends monsters at the hero wave by wave without end: the first comes a second after the start,
 * each further one a second after the last monster of the wave has died. A known kind gives two
 * waves, a group of three and then one alone; otherwise four mixed waves take turns. A fallen hero
 * is reset after two seconds, while the count of the wave stays as it is.
 */
using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>The hero walks on, and monsters come again and again: some of each sort, or one kind as a group and as a boss.</summary>
class MonsterSample(string kind) : BattleSample(Fighter())
{
    const float EnemiesAhead = 10, RestSeconds = 1;

    readonly EnemyNameCode[][] waves = Word.Of<EnemyNameCode>(kind) is { } one ? [[one, one, one], [one]] :
    [
        [EnemyNameCode.slime1, EnemyNameCode.slime1, EnemyNameCode.slime1],
        [EnemyNameCode.orc1, EnemyNameCode.goblin1, EnemyNameCode.flower1],
        [EnemyNameCode.bug1, EnemyNameCode.bug1, EnemyNameCode.eyebat1, EnemyNameCode.skeleton3],
        [EnemyNameCode.troll1],
    ];

    int wave, alive;

    public static readonly Sample Sample = new("monsters",
        () => Enum.GetNames<EnemyNameCode>().Where(name => GameDataManager.GetEnemyData(name) != null), page => new MonsterSample(page));

    protected override void FirstFrame()
    {
        EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyDie, OnEnemyDie);
        Hero.m_OnDie += () => StartAfter(2, Hero.ResetHero);
        StartAfter(RestSeconds, SendWave);
    }

    void SendWave()
    {
        Say(Hero, "character_bubble_chat_1");
        EnemyNameCode[] codes = waves[wave++ % waves.Length];
        alive = codes.Length;
        for (int i = 0; i < codes.Length; i++)
        {
            EnemyModel stats = Monster(codes[i]);
            // alive has just been set to the size of the wave, so a wave of one is a boss with
            // twice the life.
            if (alive == 1) (stats.m_EnemyRank, stats.m_HP) = (EnemyRank.Boss, stats.m_HP * 2);
            float y = alive == 1 ? 0 : Anywhere.Between(-0.2f, 0.2f);
            // The third monster (i = 2) starts 11.2 ahead and comes 0.8 seconds after the first.
            Vector2 place = Hero.Node.Position + new Vector2(EnemiesAhead + 0.6f * i, y);
            EnemyController enemy = Prefabs.SpawnEnemy(stats, place, delay: 0.4f * i);
            if (i == 0) StartAfter(4, () => Say(enemy, "enemy_bubble_chat_0"));
        }
    }

    static void Say(CharacterBase who, string line) =>
        who.ShowTextBubble(LanguageUtils.GetLocalizeShort(line, LanguageCategory.BattleConversation), 3);

    void OnEnemyDie(EnemyController enemy)
    {
        if (--alive == 0) StartAfter(RestSeconds, SendWave);
    }
}
