/*
 * Draws one blessing and lets the player claim it. UpdateUI reads the player's data and picks one
 * of three states: free first claim, claim for a video, or running with a countdown. Both buttons
 * lead to Claim, which asks OfflineLogic, calls UpdateUI again and then plays the effects. The
 * nested SpiritStage draws spirit, rays and level, and moves them each frame while the blessing
 * runs. The level, percentage and progress stay unfilled until the owner first calls UpdateUI.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The card of one blessing: its spirit, what it gives, and the button for it or the time that it still runs.</summary>
sealed class FavourItem : Panel
{
    /// <summary>
    /// The column right of the stage: the stage ends at 12 + 212 = 224, and the column runs from
    /// 238 to 518 in a card 532 wide.
    /// </summary>
    const float Left = 238, Wide = 280;

    readonly FavourType type;
    readonly SpiritStage stage;
    readonly Panel gold = new("ui/panel_row_gold") { Stretch = Stretch.Both };
    readonly Image flash = new("ui/panel_row") { Stretch = Stretch.Both, Color = Theme.Gold, Alpha = 0 };
    readonly IconText txtPercent;
    readonly FillBar pgLevelProgressBar = new(Style.Blue) { Size = new(140, 28), Anchor = At.Right, Letters = Theme.Amount.Sized(16) };
    /// <summary>
    /// These two and panelCooldownHolder share one place, and UpdateUI keeps exactly one of the
    /// three active.
    /// </summary>
    readonly Button btnFirstClaim, buttonAds;
    readonly Panel panelCooldownHolder;
    readonly Label lasts = new("", Theme.Note.Sized(16)) { Position = new(Left, 204), Width = Wide, Align = At.Middle };

    public FavourItem(FavourType type) : base("ui/panel_row")
    {
        (this.type, Name, Size) = (type, type.ToString(), new(532, 242));
        stage = new(FavourLook.Of(type)) { Position = new(12) };
        // Level 1 serves only to find the stat for the icon; the number comes with UpdateUI.
        txtPercent = new($"icons/stats/{DBHelper.GetEffectByTypeAndLevel(type, 1).Stat}", "", Theme.Gain.Sized(28), iconSize: 36) { Anchor = At.Left };
        btnFirstClaim = new("btnFirstClaim", Style.Green, "Common/free") { Size = new(Wide, 76), OnClick = Claim };
        btnFirstClaim.ShowNotice();
        buttonAds = new ButtonRewardedVideo("btnWatchAd", "favour_claim_ads", "Common/claim")
        {
            Size = new(Wide, 76), Style = Style.Yellow, LogData = () => [("item_id", Name)], OnReward = Claim,
        };
        var time = new IconText("ui/clock", "", Theme.Button.In(Theme.Gold), iconSize: 38) { Anchor = At.Middle };
        // The countdown is given a function and not a fixed time, so it follows the stored
        // remaining time without help from UpdateUI.
        time.Label.Add(new Countdown(() => DBHelper.GetFavourTimeRemain(type).TotalSeconds) { Format = WriteTime });
        panelCooldownHolder = new("ui/panel_dark") { Size = new(Wide, 72), Content = [time] };
        Compose(gold, flash, stage,
            new Label($"Favour/{type}_name", Theme.RowTitle.Sized(24)) { Position = new(Left, 15), Width = Wide },
            new Label($"Favour/{type}_desc", Theme.Note) { Position = new(Left, 48), Width = Wide },
            new UiNode { Position = new(Left, 77), Size = new(Wide, 38), Content = [txtPercent, pgLevelProgressBar] },
            new UiNode { Position = new(Left, 125), Content = [btnFirstClaim, buttonAds, panelCooldownHolder] },
            lasts);
    }

    public void UpdateUI()
    {
        bool runs = !DBHelper.IsReadyClaimFavour(type), isFree = DBHelper.IsFirstTimeFavour(type);
        int level = DBHelper.GetGameData()!.data!.GetFavourLevel(type);
        (btnFirstClaim.Active, buttonAds.Active) = (!runs && isFree, !runs && !isFree);
        gold.Active = panelCooldownHolder.Active = runs;
        lasts.Text = string.Format(LanguageUtils.GetLocalizeShort("time_maintain", LanguageCategory.Favour), GameConfigManager.FAVOUR_TIME_IN_MINUTES);
        stage.Show(level, runs);
        // While the blessing runs, the percentage is that of RunningLevel, otherwise that of the
        // present level. The plate on the stage shows the present level in both cases.
        txtPercent.Text = Readable.Percent(DBHelper.GetEffectByTypeAndLevel(type, runs ? FavourUtils.RunningLevel(type) : level).Value);

        (int made, int needed) = FavourUtils.Progress(type);
        // A glide begun by GrowBarFrom may still be under way and would write over the value set
        // below.
        pgLevelProgressBar.StopMotions();
        // A needed of 0 marks the highest level: the bar turns yellow and carries the text for the
        // maximum instead of a count.
        pgLevelProgressBar.Fill = needed > 0 ? Style.Blue : Style.Yellow;
        pgLevelProgressBar.SetValue(made, needed, needed > 0 ? null : "Common/max");
    }

    /// <summary>
    /// Fractions are cut off, not rounded: 59.9 gives 59 seconds, 90 gives 1 minute and 125 gives 2
    /// minutes.
    /// </summary>
    internal static string WriteTime(double seconds)
    {
        (int count, string unit) = seconds < 60 ? ((int)seconds, "second") : ((int)seconds / 60, "minute");
        // Only a count of 1 takes the singular key; 0 takes the plural like the rest.
        return $"{count} {LanguageUtils.GetLocalizeShort(count == 1 ? unit : unit + "s", LanguageCategory.Common)}";
    }

    void Claim()
    {
        // Read before the claim, because UpdateUI sets the bar to its new value and the old one
        // would be lost.
        float before = pgLevelProgressBar.Part;
        // A refused claim leaves the card as it was, without flash or sound.
        if (OfflineLogic.ClaimFavour(type).success == 0) return;
        UpdateUI();
        GrowBarFrom(before);
        stage.Spring();
        flash.Alpha = 1;
        flash.FadeTo(0, 0.6f).InRealTime();
        SoundConfig.getInstance().PlaySoundBlessing();
    }

    /// <summary>At a new level it runs full first.</summary>
    void GrowBarFrom(float before)
    {
        // UpdateUI has already set the bar to its new part, so it is put back and then moved. From
        // 0.5 to 0.75 takes one glide. A new part of 0 means a new level: the bar goes from 0.5 to
        // 1, the level is cheered, and the bar runs back down to 0 in half a second.
        float now = pgLevelProgressBar.Part;
        pgLevelProgressBar.Part = before;
        if (now > 0) pgLevelProgressBar.GlideTo(now, 1);
        else pgLevelProgressBar.GlideTo(1, 1).Then.Call(stage.CheerLevel).Count(1, 0, 0.5f, part => pgLevelProgressBar.Part = part);
    }

    /// <summary>The spirit floats before turning rays while its blessing runs.</summary>
    sealed class SpiritStage : UiNode
    {
        const float Floats = 4;

        readonly Cutout rays = new("ui/light_rays") { Stretch = Stretch.Both, Margin = 4, Radius = 18, PictureSize = 420 };
        readonly Image spirit;
        readonly Label txtLevel = new("", Theme.Amount.In(Theme.Cream)) { Anchor = At.Middle };
        readonly UiNode levelPlate;
        bool runs;

        public SpiritStage(FavourLook look)
        {
            Size = new(212);
            // The pivot lies low in the picture, so Spring squashes and stretches the spirit near
            // its feet and not about its middle.
            spirit = new(look.Spirit) { Size = new(200), Anchor = At.Middle, Pivot = new(0.5f, 0.8f) };
            levelPlate = new Panel("ui/panel_tooltip") { Size = new(74, 34), Anchor = At.LowerLeft, Position = new(10, 12), Content = [txtLevel] };
            Compose(
                new Cutout((Picture?)null) { Stretch = Stretch.Both, Radius = 22, Color = Theme.Plum },
                new Cutout((Picture?)null) { Stretch = Stretch.Both, Margin = 4, Radius = 18, Color = look.Stage },
                rays, spirit, levelPlate);
        }

        /// <summary>
        /// The position goes back to zero because EveryFrame stops moving the spirit once the
        /// blessing has ended, and it would stay wherever the last frame left it.
        /// </summary>
        public void Show(int level, bool isRunning)
        {
            (txtLevel.Text, runs) = (LanguageUtils.WriteLevel(level), isRunning);
            (rays.Alpha, spirit.Position) = (runs ? 0.55f : 0.3f, Vector2.Zero);
        }

        /// <summary>
        /// Flat and wide, then too large, then back to 1, in 0.56 seconds altogether; ending at 1
        /// leaves no scale behind for the next claim.
        /// </summary>
        public void Spring() =>
            spirit.Begin().ScaleTo(new Vector2(1.12f, 0.8f), 0.1f).Then.ScaleTo(1.15f, 0.16f).Then.ScaleTo(1, 0.3f, Ease.OutBack).InRealTime();

        /// <summary>
        /// Called by GrowBarFrom at the moment the bar is full; the plate already bears the new
        /// level by then.
        /// </summary>
        public void CheerLevel()
        {
            levelPlate.PopIn(0);
            SoundConfig.getInstance().PlaySoundStar();
        }

        protected override void EveryFrame()
        {
            if (!runs) return;
            rays.PictureRotation = Rays.Turn(Clock);
            // The sine lies between -1 and 1, so the spirit strays at most 4 units up or down.
            spirit.Position = new(0, Floats * (float)Math.Sin(Clock.RealNow * 2.5));
        }
    }
}
