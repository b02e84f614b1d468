/*
 * Shows the state of a dungeon by reading the battle in every frame. InitUI must run first for
 * each dungeon: it chooses which figures count, takes the prize and resets what was last shown.
 * EveryFrame then refreshes the active figures, and in a TyrantDragonBattle also the health bar,
 * where a change of level means that a chest was won.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>How a dungeon stands: its name and level, and of time, waves, gold and chests what counts in it.</summary>
sealed class DungeonStatus : Column
{
    const float HurryFrom = 5;

    readonly BattleController battle;
    readonly Label txt_RoomName = new("", Theme.Title.Sized(26)) { Size = new(560, 40), Align = At.Middle };
    readonly IconText timer = Figure("ui/clock"), waves = Figure("ui/boss_skull"), gold = Figure("icons/currency/gold"), chests = Figure("ui/chest_closed");
    readonly FillBar tyrantDragonBloodBar = new(Style.Red) { Size = new(440, 36), Letters = Theme.Amount.Sized(20) };
    /// <summary>
    /// InitUI sets goldShown and secondsShown to -1, which differs from any real amount or time, so
    /// the first value is written even when it is 0.
    /// </summary>
    double goldrushGoldReward, goldShown;
    int secondsShown, levelShown;

    public DungeonStatus(BattleController battle) : base(gap: 4)
    {
        (this.battle, Align) = (battle, At.Middle);
        Compose(txt_RoomName, new Row(gap: 28) { Content = [timer, waves, gold, chests] }, tyrantDragonBloodBar);
    }

    /// <summary>The part of its health that the first enemy has left; nothing is left after a win.</summary>
    double HealthLeft => battle.listAliveEnemy is [var first, ..] ? first.GetHPRatio() : battle.END_GAME ? 0 : 1;

    /// <summary>A dungeon begins.</summary>
    public void InitUI(GameMode mode, int level)
    {
        // This also sets levelShown, so ShowDragon does not take the start of a dungeon for a won
        // chest.
        ShowLevel(level);
        DungeonKind kind = DungeonKind.Of(mode);
        waves.Active = battle.roomModel.m_ListWaveData.Count > 1;
        gold.Active = kind.Prize == RewardType.gold;
        chests.Active = tyrantDragonBloodBar.Active = battle.Mode is TyrantDragonBattle;
        (goldrushGoldReward, goldShown, secondsShown) = (battle.Mode is DailyBattle daily ? daily.Prize : kind.PrizeOf(level), -1, -1);
        timer.Active = false;
    }

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, () =>
    {
        // A sleeping display can skip the new language, as InitUI writes the name again when the
        // next dungeon begins.
        if (IsAwake) ShowName();
    });

    protected override void EveryFrame()
    {
        // Once the boss timer has run, the clock stays visible until the next InitUI, even if the
        // flag falls back.
        timer.Active |= battle.BOSS_TIMER;
        if (timer.Active) ShowTime((int)MathF.Round(battle.m_CurrentBossTime));
        // Gold grows with the damage done: of a prize of 1000, an enemy with a quarter of its
        // health left shows 750. After a win HealthLeft is 0 and the full prize stands there.
        if (gold.Active) ShowGold(goldrushGoldReward * (1 - HealthLeft));
        if (battle.Mode is DailyRaidBattle raid) waves.Label.Write($"{raid.Fallen}/{raid.Parts}");
        else waves.Label.Write($"{battle.current_wave_index + 1}/{battle.roomModel.m_ListWaveData.Count}");
        if (battle.Mode is TyrantDragonBattle race) ShowDragon(race);
    }

    /// <summary>Each bar that is emptied is a chest.</summary>
    void ShowDragon(TyrantDragonBattle race)
    {
        if (race.Level != levelShown)
        {
            ShowLevel(race.Level);
            // The next bar starts full, so its trail jumps back to 1 instead of staying where the
            // emptied bar left it.
            tyrantDragonBloodBar.Trail = 1;
            chests.PopIn(delay: 0);
            SoundConfig.getInstance().PlaySoundClaimReward();
        }
        tyrantDragonBloodBar.Part = (float)HealthLeft;
        tyrantDragonBloodBar.ShrinkTrail();
        tyrantDragonBloodBar.Write($"{Math.Ceiling(HealthLeft * 100):0}%");
    }

    void ShowLevel(int level)
    {
        levelShown = level;
        ShowName();
        // The level counts from 1 and a chest is won by passing one, so level 1 shows 0 chests and
        // level 4 shows 3.
        chests.Label.Write($"{level - 1}");
    }

    void ShowName() => txt_RoomName.Text = battle.Mode is RunBattle daily ? daily.Title : $"{DungeonKind.Of(battle.m_GameMode).Name} {levelShown}";

    void ShowTime(int seconds)
    {
        if (seconds == secondsShown) return;
        secondsShown = seconds;
        timer.Text = MyUtils.ConvertSecondsToTime(seconds);
        timer.Label.Style = seconds <= HurryFrom ? Theme.Title.Sized(26).In(Theme.Red) : Theme.Title.Sized(26);
    }

    void ShowGold(double amount)
    {
        if (amount != goldShown) gold.Text = Readable.Coins(goldShown = amount);
    }

    static IconText Figure(string icon) => new(icon, "", Theme.Title.Sized(26), iconSize: 40);
}
