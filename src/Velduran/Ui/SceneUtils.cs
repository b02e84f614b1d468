using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Where things on the canvas and in the world lie, and short work with them.</summary>
static class SceneUtils
{
    const float Overshoot = 1.2f, LongMove = 0.2f, ShortMove = 0.1f;

    static Stage Stage => GameSession.Current.Stage;

    extension(MyUtils)
    {
        /// <summary>What is seen of the world at a pixel of the window; none where no camera looks at it.</summary>
        public static Vector2? GetWorldPosition(Vector2 screenPosition) =>
            Stage.World.Camera?.ToWindow(Stage.Interface.Window).Inverse().Apply(screenPosition);

        /// <summary>The diagonal of the window.</summary>
        public static float GetScreenSizeInInches() => Stage.Interface.Window.ToVector2().Length() / Sdl.PixelsPerInch;

        /// <summary>The pixels of the window that a box covers.</summary>
        public static Rectangle RectTransformToScreenSpace(UiNode box)
        {
            box.LayOutNow();
            Vector2 from = box.Place.Apply(Vector2.Zero), to = box.Place.Apply(box.Size);
            return new(Vector2.Round(Vector2.Min(from, to)).ToPoint(), Vector2.Round(Vector2.Max(from, to) - Vector2.Min(from, to)).ToPoint());
        }

        /// <param name="point">In the space of the box's parent. The edges belong to the box.</param>
        public static bool CheckPoinInsideRectTransform(Vector2 point, UiNode box)
        {
            box.LayOutNow();
            Vector2 within = box.Place.Inverse().Apply(box.Parent?.Place.Apply(point) ?? point);
            return within == Vector2.Clamp(within, Vector2.Zero, box.Size);
        }

        /// <summary>The position at which the pivot of a box lies under a pixel of the window, however it is anchored.</summary>
        public static Vector2 ScreenPointToAnchoredPosition(UiNode parent, UiNode child, Vector2 screenPosition)
        {
            Vector2 pivot = child.PointIn(parent, child.Pivot);
            return child.Position + parent.Place.Inverse().Apply(screenPosition) - pivot;
        }

        /// <summary>The first box takes the place of the second.</summary>
        public static void CloneRectTransform(UiNode box, UiNode model)
        {
            model.LayOutNow();
            (box.Anchor, box.Margin, box.Position, box.Size, box.Scale) = (model.Anchor, model.Margin, model.Position, model.Size, model.Scale);
        }

        public static void ShowNoticeOnObject(Node? obj, bool isShow, NoticeType noticeType = NoticeType.Notice) =>
            (obj as UiNode)?.ShowNotice(isShow, noticeType);

        /// <summary>Switches it on and lets it pop up out of nothing.</summary>
        public static void AnimShowByScale(Node obj, float delayTime = 0, float targetScale = 1)
        {
            obj.StopMotions();
            (obj.Scale, obj.Active) = (Vector2.Zero, true);
            obj.Begin().Wait(delayTime).ScaleTo(targetScale * Overshoot, LongMove).Then.ScaleTo(targetScale, ShortMove).InRealTime();
        }

        /// <summary>It swells and shrinks to nothing, but stays switched on.</summary>
        public static void AnimHideByScale(Node obj, float delayTime = 0)
        {
            obj.StopMotions();
            obj.Begin().Wait(delayTime).ScaleTo(obj.Scale.X * Overshoot, ShortMove).Then.ScaleTo(0, LongMove).InRealTime();
        }

        /// <summary>Asks before a clip is played that not every figure has; the log tells which is missing.</summary>
        public static bool CheckExistAnim(Skeleton anim, string animName)
        {
            if (anim.Anatomy.Clips.Contains(animName)) return true;
            SimpleLog.LogWarning("Anim not found: " + animName);
            return false;
        }

        /// <summary>Ends what is switched on below a node, except what carries one of these names.</summary>
        public static void RemoveAllChildrenObject(Node parent, params ReadOnlySpan<string> kept)
        {
            foreach (Node child in parent.Children.ToArray())
                if (child.Active && !kept.Contains(child.Name)) child.Destroy();
        }

        /// <summary>Ends whatever is switched on and is or has a <typeparamref name="T"/>, however deep below a node or in the whole scene.</summary>
        public static void RemoveAllChildrenObject<T>(Node? parent = null) where T : class
        {
            foreach (Node child in (parent ?? Stage.Scene).Children.Where(child => child.Active).ToArray())
            {
                if (child.Get<T>() != null) child.Destroy();
                else RemoveAllChildrenObject<T>(child);
            }
        }

        /// <summary>Lays a node that nothing else places exactly over another, wherever that lies.</summary>
        public static void FitTo(UiNode origin, UiNode target)
        {
            var place = (UiNode)origin.Parent!;
            origin.Position = target.PointIn(place, At.UpperLeft);
            origin.Size = target.PointIn(place, At.LowerRight) - origin.Position;
        }
    }

    extension(GameUtils)
    {
        /// <summary>The hero for a screen: in the skin that the player has chosen, else in the given one, else in the hero's own.</summary>
        public static Figure LoadHeroAvatar(HeroModel hero, string skinNameCode = "")
        {
            string skin = DBHelper.GetSkinByNameCode(DBHelper.GetUserSkin(hero.m_NameCode))?.name_code
                ?? (skinNameCode != "" ? skinNameCode : hero.m_SkinNameCode);
            return new($"Prefabs/UI/HeroAvatar/{hero.m_NameCode}/{(skin is "" or "default" ? hero.m_NameCode : skin)}") { InRealTime = true };
        }

        /// <summary>Where a row stands in a list that scrolls: 0 in sight, 1 above what is shown, -1 below.</summary>
        /// <param name="use_height">Whether a row that is cut off counts as out of sight; else its middle decides.</param>
        public static int IsVerticalScrollViewElementVisible(Scroll scroll, UiNode item, bool use_height) =>
            SideOfRow(scroll, item, use_height, pulled: 0);

        /// <summary>The same, but a list that is pulled down beyond its start counts as resting there.</summary>
        public static int IsVerticalScrollViewElementVisibleWithClamped(Scroll scroll, UiNode item, bool use_height) =>
            SideOfRow(scroll, item, use_height, pulled: Math.Max(0, -scroll.Offset));
    }

    static int SideOfRow(Scroll scroll, UiNode item, bool use_height, float pulled)
    {
        float middle = item.PointIn(scroll, At.Middle).Y - pulled;
        float half = use_height ? item.Size.Y / 2 : 0;
        return middle - half < 0 ? 1 : middle + half > scroll.Size.Y ? -1 : 0;
    }
}
