using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The place of one class in the shrine: the relic that is worn floats over it, and a tap opens its details.</summary>
sealed class RelicPedestal : TouchArea
{
    const float FloatBy = 4, FloatSeconds = 2.6f, SinkFrom = 150, SinkSeconds = 0.45f;

    readonly RelicClass relicClass;
    readonly Image stone, imgIcon, imgLock;
    readonly UiNode relic;
    readonly LevelPlate txtLevel = new(74);
    readonly Label txtClass;
    RelicModel? model;

    public RelicPedestal(RelicClass relicClass) : base("RelicSlot" + relicClass)
    {
        this.relicClass = relicClass;
        (Box, Top) = IsCore ? (new Vector2(220, 268), new Vector2(110, 160)) : (new Vector2(147, 193), new Vector2(73.5f, 112));
        Size = Box;
        stone = new("relics/pedestal_off") { Size = IsCore ? new(220) : new(147, 184), Anchor = At.Bottom };
        imgIcon = new("ui/lock") { Stretch = Stretch.Both };
        imgLock = new("ui/lock") { Size = new(38), Anchor = At.Middle };
        relic = new() { Size = new(IsCore ? 150 : 104), Anchor = At.Top, Content = [imgIcon, imgLock] };
        (txtLevel.Anchor, txtLevel.Position) = (At.Bottom, new(0, IsCore ? -40 : -36));
        txtClass = new($"Relic/{relicClass}", Theme.RowTitle)
        {
            Size = new(IsCore ? 144 : 112, 28), Anchor = At.Bottom, Position = new(0, IsCore ? -10 : -8), Align = At.Middle,
        };
        Compose(stone, relic, txtLevel, txtClass);
        OnClick = OnClickItem;
    }

    /// <summary>Its size with the relic, and where in that the middle of the stone's top lies.</summary>
    public Vector2 Box { get; }

    public Vector2 Top { get; }

    bool IsCore => relicClass == RelicClass.Core;

    protected override bool LightsUp => model != null;

    public static string ClassPicture(RelicClass relicClass) => $"Images/UI/Relic/RelicClass/relic_class_{relicClass}";

    /// <summary>Its sign calls for every relic of the class that can rise, not only for the one on it.</summary>
    public void UpdateUI()
    {
        List<RelicModel> ofClass = RelicUtils.GetRelicModels(relicClass);
        model = ofClass.Find(static each => each.IsWorn);
        bool isEmpty = model == null;
        stone.Show(IsCore ? "relics/pedestal_core" : isEmpty ? "relics/pedestal_off" : "relics/pedestal_on");
        stone.Color = IsCore && isEmpty ? Color.Lerp(Theme.Locked, Color.White, 0.4f) : Color.White;
        imgIcon.Show(model?.Picture ?? ClassPicture(relicClass));
        imgIcon.Color = isEmpty ? Theme.Plum * 0.6f : Color.White;
        (imgLock.Active, txtLevel.Active) = (isEmpty, !isEmpty);
        txtClass.Style = (isEmpty ? Theme.Warm : Theme.RowTitle).Sized(17);
        txtLevel.Show(model?.level ?? 0);
        relic.ShowNotice(!isEmpty && ofClass.Exists(static each => each.CanEnhance));
    }

    /// <summary>The relic comes down from the gate.</summary>
    public void Sink()
    {
        relic.StopMotions();
        (relic.Position, relic.Scale, relic.Alpha) = (new(0, -SinkFrom), new(1.5f), 0);
        relic.FadeTo(1, SinkSeconds / 3).ScaleTo(1, SinkSeconds).MoveTo(Vector2.Zero, SinkSeconds, Ease.InOutSine).Then.Call(Bump).InRealTime();
    }

    public void Bump()
    {
        SoundConfig.getInstance().PlaySoundEquip();
        this.Swell(1.1f);
    }

    /// <summary>Each is out of step with the others.</summary>
    protected override void EveryFrame() =>
        imgIcon.Position = model == null ? Vector2.Zero : new(0, FloatBy * (float)Math.Sin(Clock.RealNow / FloatSeconds * Math.Tau + (int)relicClass * 2.4));

    void OnClickItem()
    {
        if (model != null) PopupRelicDetail.getInstance().Show(model);
        else Toast.showToast("Relic/none_of_class");
    }
}
