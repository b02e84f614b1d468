using Velduran.Engine;

namespace Velduran;

/// <summary>Lets the fighters say a word when a wave begins, and talk now and then while the waves repeat.</summary>
sealed class ConversationManager(BattleController battleController, PetBattleManager pets) : Component
{
    const float LineSeconds = 3, TalksEvery = 10, EnemiesAreSeenAfter = 1, PetAnswersAfter = 2.5f, AnswersAfter = 5;

    /// <summary>Real seconds in which nobody wants to hear the same joke twice.</summary>
    const float StaysFunny = 180;

    static readonly Dictionary<string, string> linesOfHero = new()
    {
        [GameEvent.EVENT_START_WAVE_1] = "character_bubble_chat_1",
        [GameEvent.EVENT_START_WAVE_4] = "character_bubble_chat_2",
        [GameEvent.EVENT_START_WAVE_BOSS] = "character_bubble_chat_3",
        [GameEvent.EVENT_WIN_WAVE_BOSS] = "character_bubble_chat_4",
        [GameEvent.EVENT_START_WAVE_DUNGEON_GOLD_RUSH] = "character_bubble_chat_6",
        [GameEvent.EVENT_START_WAVE_DUNGEON_BALROG] = "character_bubble_chat_7",
        [GameEvent.EVENT_START_WAVE_DUNGEON_TYRANT_DRAGON] = "character_bubble_chat_8",
        [GameEvent.EVENT_START_WAVE_DUNGEON_FALLEN_WARRIOR] = "character_bubble_chat_9",
    };

    /// <summary>Waves so long that their line is said again and again.</summary>
    static readonly string[] longWaves =
    [
        GameEvent.EVENT_START_WAVE_DUNGEON_BALROG, GameEvent.EVENT_START_WAVE_DUNGEON_TYRANT_DRAGON,
        GameEvent.EVENT_START_WAVE_DUNGEON_FALLEN_WARRIOR,
    ];

    readonly Dictionary<string, double> heardAt = [];
    string currentWave = "";
    double quietSince;

    protected override void Created()
    {
        foreach (string wave in linesOfHero.Keys.Append(GameEvent.EVENT_START_WAVE_2).Append(GameEvent.EVENT_START_WAVE_3))
            IngameNotificationCenter.AddObserver(this, wave, () => OnStartWave(wave));
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_START_LOOP_WAVE, _ => currentWave = GameEvent.EVENT_START_LOOP_WAVE);
    }

    protected override void EveryFrame()
    {
        if (Clock.RealNow < quietSince + TalksEvery) return;
        quietSince = Clock.RealNow;
        if (currentWave == GameEvent.EVENT_START_LOOP_WAVE) TriggerLoopWaveConversation();
        else if (longWaves.Contains(currentWave)) Say(battleController.hero, linesOfHero[currentWave]);
    }

    void OnStartWave(string wave)
    {
        (currentWave, quietSince) = (wave, Clock.RealNow);
        if (linesOfHero.TryGetValue(wave, out string? line)) Say(battleController.hero, line);
        else if (wave == GameEvent.EVENT_START_WAVE_2)
            Stage.Timers.After(EnemiesAreSeenAfter, () => { if (currentWave == wave) Say(AnyEnemy(), $"enemy_bubble_chat_{Random.Shared.Next(2)}"); });
        else SayPet("pet_bubble_chat_1");
    }

    void TriggerLoopWaveConversation()
    {
        EnemyController? first = AnyEnemy(), second = AnyEnemy(first);
        Say(battleController.hero, "character_bubble_chat_0");
        Say(first, "enemy_bubble_chat_1");
        Stage.Timers.After(PetAnswersAfter, () => { if (currentWave == GameEvent.EVENT_START_LOOP_WAVE) SayPet("pet_bubble_chat_0"); });
        Stage.Timers.After(AnswersAfter, () =>
        {
            if (currentWave != GameEvent.EVENT_START_LOOP_WAVE) return;
            Say(second, "enemy_bubble_chat_0");
            SayPet("pet_bubble_chat_1");
        });
    }

    void Say(CharacterBase? speaker, string key)
    {
        if (speaker is { IS_ALIVE: true }) Say(speaker.ShowTextBubble, key);
    }

    void SayPet(string key)
    {
        if (pets.AnyPet is { } pet) Say(pet.ShowTextBubble, key);
    }

    void Say(Action<string, float> show, string key)
    {
        if (Constants.DISABLE_BUBBLE_CHAT || PopupTutorialMask.m_IsShowing) return;
        if (heardAt.TryGetValue(key, out double heard) && Clock.RealNow < heard + StaysFunny) return;
        heardAt[key] = Clock.RealNow;
        show(LanguageUtils.GetLocalizeShort(key, LanguageCategory.BattleConversation), LineSeconds);
    }

    EnemyController? AnyEnemy(EnemyController? other = null)
    {
        EnemyController[] there = [.. battleController.listAliveEnemy.Where(enemy => enemy != other)];
        return there.Length > 0 ? there[Random.Shared.Next(there.Length)] : null;
    }
}
