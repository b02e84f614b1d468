namespace Velduran;

/// <summary>
/// The hero is steered by hand against the usual monsters: with the mouse as finger, with keys, or with a game pad. On one
/// page his grenades do not come back.
/// </summary>
sealed class HandSample : MonsterSample
{
    const string OneTime = "one_time";

    static readonly Dictionary<string, HeroControlEventHandler.InputType> inputs = new()
    {
        ["touch"] = HeroControlEventHandler.InputType.MobileTouch,
        ["keys"] = HeroControlEventHandler.InputType.PC_Keyboard,
        ["pad"] = HeroControlEventHandler.InputType.PS4_GamePad,
        [OneTime] = HeroControlEventHandler.InputType.MobileTouch,
    };

    readonly HeroControlEventHandler.InputType input;
    readonly HandControls controls;

    public HandSample(string page) : base(kind: "")
    {
        input = inputs.GetValueOrDefault(page, HeroControlEventHandler.InputType.MobileTouch);
        Add(controls = new(grenades: page == OneTime ? 2 : null));
    }

    public static new readonly Sample Sample = new("hand", () => inputs.Keys, page => new HandSample(page));

    public static readonly BackRoom Room = new(Wing.Battle, "Steered by hand", Sample);

    protected override void FirstFrame()
    {
        base.FirstFrame();
        controls.Steer(Hero);
        controls.Handler.SetInputType(input);
        controls.Handler.m_BtnMove.ShowTut();
        PopupIngameTutorial.getInstance().Show(Hero, onHide: controls.Handler.m_BtnMove.HideTut);
    }
}
