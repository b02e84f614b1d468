using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A small game that covers the home screen below the header: its title and prizes above, its tokens and button below.</summary>
abstract class PopupMiniGame<T> : SingletonPopup<T> where T : PopupMiniGame<T>, new()
{
    readonly MiniEventType type;

    /// <param name="pointsText">What its points are called.</param>
    protected PopupMiniGame(MiniEventType type, string pointsText, string playText) : base(PopupOrder.FullScreen)
    {
        this.type = type;
        Prizes = new(type, pointsText) { Position = new(12, 176) };
        Booth = new(type, playText) { OnPlay = Play, OnNewDay = ReadAgain };
        Close = new() { Position = new(558, 98), OnClick = Hide };
    }

    protected MiniEventRewardProgressBar Prizes { get; }

    protected TicketBooth Booth { get; }

    protected CloseButton Close { get; }

    protected internal override bool HasToastsAbove => true;

    /// <summary>A new day is begun before anything is drawn.</summary>
    public override void Show()
    {
        MiniEventManager.Enter(type);
        base.Show();
    }

    public override void Hide()
    {
        base.Hide();
        MiniEventManager.Leave(type);
    }

    /// <summary>Takes the fare with the game's rule, and begins.</summary>
    protected abstract void Play(MiniGameFare fare);

    /// <summary>For <see cref="Popup.Build"/>: the field lies on its ground, on 640 × 1280 points in the middle of any window.</summary>
    /// <param name="sky">Above the ground in a tall window; <paramref name="earth"/> below.</param>
    protected UiNode Stall(string ground, Color sky, Color earth, params IEnumerable<Node> field)
    {
        HidesTheRest = true;
        return new Area(sky, earth)
        {
            Stretch = Stretch.Both, Blocks = true,
            Content =
            [
                new UiNode
                {
                    Size = Reference, Anchor = At.Middle,
                    Content =
                    [
                        .. Ground(ground), .. field,
                        new Ribbon(HubEntry.TitleOf(type), 338) { Anchor = At.Top, Position = new(0, 94) }, Prizes, Booth, Close,
                    ],
                },
            ],
        };
    }

    /// <summary>All that lies here reads the player's record when it is switched on.</summary>
    void ReadAgain()
    {
        Active = false;
        Active = true;
    }

    /// <summary>In a wide window it goes on to both sides as in a mirror, in a tall one also below.</summary>
    static IEnumerable<Image> Ground(string picture) =>
        from row in (int[])[1, 0]
        from column in (int[])[-1, 1, 0]
        select new Image(picture) { Size = Reference, Position = new Vector2(column, row) * (Reference - new Vector2(2)), Scale = new(column == 0 ? 1 : -1, row == 0 ? 1 : -1) };
}
