/*
 * Shows a panel while the battle's mode is a DungeonBattle and hides it for other modes. The
 * constructor builds the rows once and leaves the panel inactive; each BattleSpawned then reads
 * the mode anew, and ShowUI picks one of three bodies and fills it. There are two ways out: the
 * back key goes through a popup, while the button does so only during a BalrogRun and otherwise
 * ends the dungeon directly.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Lies over the lower home screen during a dungeon: what this one is about, when there are new keys, and the way out.</summary>
sealed class UIDungeonCover : Panel, IBattleListener
{
    readonly BattleController battle;
    readonly Label about = new("", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 4 };
    readonly Image icon = new("icons/features/dungeon") { Size = new(120) };
    readonly Label txtTimeRemain = new("", Theme.Gain.Sized(23)) { Margin = new(0, 0, 8, 0) };
    readonly Toggle toggleAutoSweep = new("toggleAutoSweep", DungeonUtils.SetAutoSweep);
    readonly PanelFallenWarriorBoost panelFallenWarrior = new();
    readonly PanelCoverChallengeBalrog panelChallengeBalrog = new();
    readonly UiNode panelNormal, autoSweep;

    public UIDungeonCover(BattleController battle) : base("ui/panel")
    {
        this.battle = battle;
        // Gets the method rather than its result, so the time can be asked for again as it runs
        // down.
        txtTimeRemain.Add(new Countdown(GameUtils.GetTimeRemainToNextDay));
        panelNormal = new Row(Theme.Inset) { Stretch = Stretch.Both, Padding = new(12, 0), Content = [icon, about] };
        autoSweep = new ListRow(null, "Dungeon/auto_sweep", 78) { Right = toggleAutoSweep };
        (Stretch, Padding, Active) = (Stretch.Both, new(24, 24, 24, 32), false);
        Compose(new Column(Theme.Gap)
        {
            Stretch = Stretch.Both, Align = At.Middle,
            Content =
            [
                panelNormal, panelFallenWarrior, panelChallengeBalrog,
                new ListRow(null, "Dungeon/time_remain", 78) { Right = txtTimeRemain }, autoSweep,
                new Button("btnRunAway", Style.Red, "Dungeon/run_away") { Size = new(240, 80), OnClick = OnClickRunAway },
            ],
        });
    }

    void IBattleListener.BattleSpawned()
    {
        if (battle.Mode is DungeonBattle dungeon) ShowUI(dungeon);
        else Active = false;
    }

    /// <summary>The button is pressed on purpose, the back key often once too much: it always asks.</summary>
    protected override bool BackPressed() => PopupSettingInGame.AskByKey();

    void ShowUI(DungeonBattle dungeon)
    {
        // The kind supplies the icon, the text and whether the auto-sweep row appears; the two
        // special bodies depend on the battle's type instead.
        DungeonKind kind = DungeonKind.Of(dungeon.Mode);
        icon.Show(kind.Icon);
        about.Text = kind.About;
        (panelFallenWarrior.Active, panelChallengeBalrog.Active) = (dungeon is FallenWarriorBattle, dungeon is ChallengeBalrogBattle);
        // Reads the two flags set just before, so it must come after them: icon and text show only
        // when neither special body does.
        panelNormal.Active = !panelFallenWarrior.Active && !panelChallengeBalrog.Active;
        if (dungeon is FallenWarriorBattle waves) panelFallenWarrior.OnStartBattle(waves);
        if (dungeon is ChallengeBalrogBattle march) panelChallengeBalrog.OnStartBattle(march);
        (autoSweep.Active, toggleAutoSweep.IsOn) = (kind.CanAutoSweep, DungeonUtils.IsAutoSweepOn());
        Active = true;
    }

    /// <summary>Running away costs a march its key, so there the button asks, too.</summary>
    void OnClickRunAway()
    {
        // The popup is not waited for. In the other branch, a mode that is no dungeon makes the
        // click do nothing.
        if (BalrogRun.IsOn) PopupSettingInGame.Leave().Forget();
        else (battle.Mode as DungeonBattle)?.RunAway();
    }
}
