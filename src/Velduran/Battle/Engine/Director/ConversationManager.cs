/*
 * Lets hero, enemies and pets speak through one queue of lines. News of a wave sets currentWave
 * and queues its line, at once or a little later; during the loop EveryFrame starts a round of
 * talk at intervals. GiveTheFloor drops lines at the front that are no longer worth saying, then
 * shows the next. What was shown is kept in heardAt and lastOfHero, by which IsWorthSaying turns
 * down repeats.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Lets the fighters say a word when a wave begins, and talk now and then while the waves repeat: one after the other.</summary>
sealed class ConversationManager(BattleController battleController, PetBattleManager pets) : Component
{
    enum CurrentWave { None, Loop, Wave1, Wave2, Wave3, Wave4, WaveBoss, WaveGoldRush, WaveBalrog, WaveTyrant, WaveFallWarrior }

    /// <summary>Who could speak now; nobody twice.</summary>
    sealed record ConversationData(HeroController hero, EnemyController? enemy1, EnemyController? enemy2, PetController? pet1, PetController? pet2);

    const float LineSeconds = 3, TalksEvery = 10, EnemiesAreSeenAfter = 1, PetAnswersAfter = 2.5f, AnswersAfter = 5;

    /// <summary>Real seconds in which nobody wants to hear the same joke twice.</summary>
    const float StaysFunny = 180;

    /// <summary>
    /// A row without a line leaves the word to a pet or an enemy, as OnStartWave decides. Winning
    /// against the boss sets WaveBoss again, so no loop talk starts until the loop is announced.
    /// </summary>
    static readonly (string News, CurrentWave Wave, string? LineOfHero)[] cues =
    [
        (GameEvent.EVENT_START_WAVE_1, CurrentWave.Wave1, "character_bubble_chat_1"),
        (GameEvent.EVENT_START_WAVE_2, CurrentWave.Wave2, null),
        (GameEvent.EVENT_START_WAVE_3, CurrentWave.Wave3, null),
        (GameEvent.EVENT_START_WAVE_4, CurrentWave.Wave4, "character_bubble_chat_2"),
        (GameEvent.EVENT_START_WAVE_BOSS, CurrentWave.WaveBoss, "character_bubble_chat_3"),
        (GameEvent.EVENT_WIN_WAVE_BOSS, CurrentWave.WaveBoss, "character_bubble_chat_4"),
        (GameEvent.EVENT_START_WAVE_DUNGEON_GOLD_RUSH, CurrentWave.WaveGoldRush, "character_bubble_chat_6"),
        (GameEvent.EVENT_START_WAVE_DUNGEON_BALROG, CurrentWave.WaveBalrog, "character_bubble_chat_7"),
        (GameEvent.EVENT_START_WAVE_DUNGEON_TYRANT_DRAGON, CurrentWave.WaveTyrant, "character_bubble_chat_8"),
        (GameEvent.EVENT_START_WAVE_DUNGEON_FALLEN_WARRIOR, CurrentWave.WaveFallWarrior, "character_bubble_chat_9"),
    ];

    /// <param name="IsThere">The speaker may fall before its turn.</param>
    sealed record Line(CharacterBubbleChat Bubble, Func<bool> IsThere, string Key);

    /// <summary>
    /// Kept by key and not by speaker: once one enemy has told a joke, the others are silent about
    /// it too.
    /// </summary>
    readonly Dictionary<string, double> heardAt = [];
    readonly Queue<Line> waiting = [];
    CurrentWave currentWave;
    /// <summary>
    /// The hero does not repeat this line, however long ago it was, until another of his has been
    /// shown.
    /// </summary>
    string? lastOfHero;
    double quietSince;

    protected override void Created()
    {
        foreach (var (news, wave, line) in cues) IngameNotificationCenter.AddObserver(this, news, () => OnStartWave(wave, line));
        // Neither the queue nor quietSince is touched, so lines left over are still spoken, and
        // the first talk may come sooner than TalksEvery after the loop begins.
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_START_LOOP_WAVE, () => currentWave = CurrentWave.Loop);
    }

    protected override void EveryFrame()
    {
        if (!CharacterBubbleChat.IsAnyoneSpeaking) GiveTheFloor();
        if (Clock.RealNow < quietSince + TalksEvery) return;
        // Moves on in every kind of wave, though only the loop talks.
        quietSince = Clock.RealNow;
        if (currentWave == CurrentWave.Loop) TriggerLoopWaveConversation();
    }

    void OnStartWave(CurrentWave wave, string? line)
    {
        (currentWave, quietSince) = (wave, Clock.RealNow);
        // Drops what was queued for the wave before; its delayed lines are stopped in Later.
        waiting.Clear();
        if (line != null) Say(battleController.hero, line);
        else if (wave == CurrentWave.Wave3) Say(GetConversationData().pet1, "pet_bubble_chat_1");
        else Later(EnemiesAreSeenAfter, () => Say(GetConversationData().enemy1, $"enemy_bubble_chat_{Dice.Below(2)}"));
        // Does not ask whether someone is speaking, as EveryFrame does, so the hero's word on a
        // new wave need not wait for an earlier bubble to end.
        GiveTheFloor();
    }

    void TriggerLoopWaveConversation()
    {
        // Drawn once for the whole round, so that those who answer later are not those who spoke
        // first. Whoever falls meanwhile is passed over when the turn comes.
        ConversationData cast = GetConversationData();
        Say(cast.hero, "character_bubble_chat_0");
        Say(cast.enemy1, "enemy_bubble_chat_1");
        Later(PetAnswersAfter, () => Say(cast.pet1, "pet_bubble_chat_0"));
        Later(AnswersAfter, () =>
        {
            Say(cast.enemy2, "enemy_bubble_chat_0");
            Say(cast.pet2, "pet_bubble_chat_1");
        });
    }

    ConversationData GetConversationData()
    {
        // Shuffled, so the speakers vary; with fewer than two alive the missing places are null,
        // which Say ignores.
        EnemyController[] enemies = [.. battleController.listAliveEnemy.Where(enemy => enemy.IS_ALIVE).Shuffle()];
        PetController[] friends = [.. pets.m_ListPets.OfType<PetController>().Shuffle()];
        return new(battleController.hero, enemies.ElementAtOrDefault(0), enemies.ElementAtOrDefault(1), friends.ElementAtOrDefault(0), friends.ElementAtOrDefault(1));
    }

    /// <summary>Unless another wave has begun by then.</summary>
    void Later(float seconds, Action talk)
    {
        // Remembers the kind of wave at the time of asking, to compare when the delay is over.
        CurrentWave wave = currentWave;
        Stage.Timers.After(seconds, () => { if (currentWave == wave && !IsGone) talk(); });
    }

    void Say(CharacterBase? speaker, string key)
    {
        if (speaker != null) waiting.Enqueue(new(speaker.m_BubbleChat, () => speaker is { IS_ALIVE: true, IsGone: false }, key));
    }

    void Say(PetController? pet, string key)
    {
        if (pet != null) waiting.Enqueue(new(pet.m_BubbleChat, () => pet.Exists(), key));
    }

    /// <summary>To the next who has something to say. An enemy who is still on its way is waited for.</summary>
    void GiveTheFloor()
    {
        while (waiting.TryPeek(out Line? stale) && !IsWorthSaying(stale)) waiting.Dequeue();
        // The hero speaks even out of the picture. Anyone else out of it keeps the front place and
        // holds back all behind, until seen or no longer worth hearing.
        if (!waiting.TryPeek(out Line? line) || line.Bubble != battleController.hero.m_BubbleChat && !line.Bubble.IsInPicture) return;
        waiting.Dequeue();
        // Only lines that are shown count as heard, not those dropped from the queue.
        heardAt[line.Key] = Clock.RealNow;
        if (line.Bubble == battleController.hero.m_BubbleChat) lastOfHero = line.Key;
        line.Bubble.ShowChatBubble(LanguageUtils.GetLocalizeShort(line.Key, LanguageCategory.BattleConversation), LineSeconds);
    }

    /// <summary>
    /// A line that fails here at the front is lost, not put off. Heard at second 100, a key is
    /// turned down until second 280.
    /// </summary>
    bool IsWorthSaying(Line line) =>
        !Constants.DISABLE_BUBBLE_CHAT && !PopupTutorialMask.m_IsShowing && line.IsThere() && line.Key != lastOfHero
        && !(heardAt.TryGetValue(line.Key, out double heard) && Clock.RealNow < heard + StaysFunny);
}
