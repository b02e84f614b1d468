using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Mole Bonk: half a minute in the garden for a token.</summary>
sealed class PopupWhackAMole : PopupMiniGame<PopupWhackAMole>
{
    public static readonly HubEntry Entry = new(MiniEventType.WhackAMole, "banners/MoleBonk", static () => getInstance().Show());

    readonly Image awning = new("fair/awning");
    readonly InfoButton btnRule = new("btnRule") { Position = new(106, 112), OnClick = OnClickOpenPopupRule };
    OfferData prize = new();

    public PopupWhackAMole() : base(MiniEventType.WhackAMole, "MiniEvent/points_today", "MiniEvent/play") =>
        Field = new() { OnTimeUp = game => prize = OfflineLogic.GetSmashPointReward(game) ?? new(), ONGameOver = game => ShowPrize(game.Score).Forget() };

    public MoleHolePlayField Field { get; }

    public override void Show()
    {
        base.Show();
        UpdateUI();
        if (MiniEventUtils.TakeFirstVisit(MiniEventType.WhackAMole)) OnClickOpenPopupRule();
    }

    public override void Hide()
    {
        if (Field.isPlaying) Toast.showToast("MiniEvent/cannot_close");
        else base.Hide();
    }

    protected override UiNode Build()
    {
        UiNode stall = Stall("fair/moles/garden", new Color(111, 184, 242), new Color(124, 74, 56), awning, Field, btnRule);
        stall.Add(Field.Veil);
        return stall;
    }

    /// <summary>The awning hangs from the header, from edge to edge of any window.</summary>
    protected override void Arrange()
    {
        base.Arrange();
        (awning.Position, awning.Scale) = (new(0, 78 - (Height - Reference.Y) / 2), new(Width / Reference.X, 1));
    }

    protected override void Play(MiniGameFare fare)
    {
        if (Field.isPlaying || OfflineLogic.StartWhackAMole(fare) is not { } game) return;
        Field.OnClickStartGame(game);
        UpdateUI();
    }

    /// <summary>During a round the close button is gone, and the back key is told why.</summary>
    protected override bool BackPressed()
    {
        if (Field.isPlaying) Hide();
        return true;
    }

    /// <summary>Another scene can take it away in the middle of a round.</summary>
    protected override void Disabled()
    {
        base.Disabled();
        UIHeader.getInstance().IsTouchable = true;
    }

    /// <summary>The clock never stops, so during a round a stray tap must open nothing over the garden.</summary>
    void UpdateUI()
    {
        Booth.IsPlaying = Field.isPlaying;
        Close.Active = btnRule.Active = Prizes.IsTouchable = UIHeader.getInstance().IsTouchable = !Field.isPlaying;
    }

    async Task ShowPrize(int score)
    {
        UpdateUI();
        string bonked = LanguageUtils.GetLocalizeShort("whack_a_mole_player_point", LanguageCategory.MiniEvent).Replace("{x}", Readable.Number(score));
        await PopupMiniEventReward1.ShowRewardAsync(prize, Entry.Title, bonked);
        Prizes.UpdateUI(grows: true);
    }

    static void OnClickOpenPopupRule() => PopupWhackAMoleRule.getInstance().Show();
}

/// <summary>What to do about each kind of mole.</summary>
sealed class PopupWhackAMoleRule() : PopupInformation<PopupWhackAMoleRule>("MiniEvent/title_whackamole",
    Rule(1, MoleHoleType.Normal), Rule(2, MoleHoleType.Hat), Rule(3, MoleHoleType.Gold), Rule(4, MoleHoleType.Boom), Rule(5, MoleHoleType.Special))
{
    protected override UiNode PictureOf(string icon)
    {
        var mole = new LogoAnim(icon, pointsPerUnit: 43) { Size = new(80, 96), Origin = new(0.5f, 0.76f) };
        mole.SetRepeatAnim("idle");
        return mole;
    }

    static (string, string) Rule(int number, MoleHoleType mole) => (MoleHole.FigureOf(mole), $"MiniEvent/whack_a_mole_rule_{number}");
}
