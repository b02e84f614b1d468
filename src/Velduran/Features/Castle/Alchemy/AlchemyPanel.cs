using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A tab of the workshop: something to look at in the room, and below it a panel with what can be done.</summary>
abstract class AlchemyPanel : UiNode
{
    /// <summary>The lower end of the panel lies behind the tabs.</summary>
    const float FootFromEdge = 80, FootBehindTabs = 60;

    protected AlchemyPanel() => (Stretch, Active) = (Stretch.Both, false);

    /// <summary>Those that essences are of.</summary>
    public static readonly HeroClass[] Classes = Enum.GetValues<HeroClass>()[1..];

    protected static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    protected static PopupCastleAlchemy Workshop => PopupCastleAlchemy.getInstance();

    /// <summary>Whom essences could still call.</summary>
    public static bool IsAnyoneLeft => Usefulness.Of(RewardType.alchemy_fragment) != Use.Never;

    public static string IconOf(HeroClass fragment) => "Images/UI/Alchemy/Fragments/fragment_" + fragment;

    public static int Held(HeroClass fragment) => Player.GetAlchemyFragment(fragment.ToString());

    /// <summary>If so, the player is told why.</summary>
    public static bool IsRefused(BaseResponse answer)
    {
        if (answer.success > 0) return false;
        Toast.showToast(answer.error_code switch
        {
            ErrorCode.ALCHEMY_NOT_ENOUGH_LUMINOUS => "Alchemy/not_enough_luminous",
            ErrorCode.ALCHEMY_NOT_ENOUGH_STONE => "Alchemy/not_enough_hero_stone",
            ErrorCode.ALCHEMY_NOT_ENOUGH_FRAGMENT => "Alchemy/not_enough_fragment",
            ErrorCode.ALCHEMY_NOTHING_TO_RECEIVE => "Alchemy/select_wanted",
            ErrorCode.ALCHEMY_NOTHING_TO_GIVE => "Alchemy/select_exchange",
            ErrorCode.HERO_ALREADY_OWNED => "Alchemy/all_heroes",
            int code => ErrorMgr.getErrorCodeString(code),
        });
        return true;
    }

    /// <summary>Each time that the player comes to this tab, before <see cref="UpdateUI"/>.</summary>
    public virtual void Open() { }

    public abstract void UpdateUI();

    protected static string Text(string name) => LanguageUtils.GetLocalizeShort(name, LanguageCategory.Alchemy);

    protected static Label NewDescription(AlchemyTab tab) =>
        new($"Alchemy/desc_{tab}", Theme.RowTitle.Sized(20)) { Stretch = Stretch.Width, Align = At.Middle };

    /// <summary>Of a tab that works with essences.</summary>
    protected static void ShowPurpose(Label description, AlchemyTab tab) => description.Text = IsAnyoneLeft ? $"Alchemy/desc_{tab}" : "Alchemy/all_heroes";

    /// <summary>Places in it count as in a window of 640 × 1280.</summary>
    protected static UiNode NewRoom(params Node[] things) => new() { Size = Engine.Canvas.Reference, Anchor = At.Middle, Content = things };

    protected static Panel NewFoot(params Node[] lines) => new("ui/panel")
    {
        Width = 628, Anchor = At.Bottom, Position = new(0, -FootFromEdge),
        Content = [new Column(Theme.Gap) { Stretch = Stretch.Width, Padding = new(20, 18, 20, FootBehindTabs), Content = lines }],
    };

    /// <summary>The corner of something this large whose middle is to be there.</summary>
    protected static Vector2 Around(float x, float y, float side) => new(x - side / 2, y - side / 2);
}
