using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What a badge on a button or tile says.</summary>
enum NoticeType { Notice = 0, Ads = 1, Equip = 2, Upgrade = 3 }

/// <summary>Small signs on the corners of other pieces.</summary>
static class Badges
{
    const string NoticeName = "icon_notice";

    /// <summary>
    /// Something waits here: a red sign over the upper right corner that hops now and then. What takes a video has a film in its
    /// place, unless the player needs to see none any more.
    /// </summary>
    public static void ShowNotice(this UiNode node, bool isShown = true, NoticeType type = NoticeType.Notice)
    {
        Notice? badge = node.Children.OfType<Notice>().FirstOrDefault();
        if (badge == null && isShown) node.Insert(node.Children.Count, badge = new Notice(NoticeName));
        if (badge == null) return;
        badge.Active = isShown;
        badge.Show(type switch { NoticeType.Ads when !QZAdUtils.CheckRemoveAds() => "ui/ad", NoticeType.Equip => "ui/notice_equip", NoticeType.Upgrade => "ui/notice_upgrade", _ => "ui/notice" });
    }

    /// <summary>None takes the sign away.</summary>
    public static void ShowNotice(this UiNode node, NoticeType? waiting) => node.ShowNotice(waiting != null, waiting ?? NoticeType.Notice);

    public static NoticeType? NoticeIf(bool waits, NoticeType type = NoticeType.Notice) => waits ? type : null;

    /// <summary>A picture over a corner: "claimable" or "new" at the upper ones, "lock" in the middle.</summary>
    public static Image Badge(string picture, float size, Vector2 corner, float outwards = 8) =>
        new("ui/" + picture) { Size = new(size), Anchor = corner, Position = (corner * 2 - Vector2.One) * outwards };

    sealed class Notice : Image
    {
        public Notice(string name) : base("ui/notice")
        {
            (Name, Size, Anchor, Position) = (name, new(32), At.UpperRight, new(8, -8));
        }

        protected override void Created() =>
            this.Begin().Wait(3).ScaleTo(1.25f, 0.1f).Then.ScaleTo(1, 0.2f, Ease.OutBack).InRealTime().Repeat();
    }
}
