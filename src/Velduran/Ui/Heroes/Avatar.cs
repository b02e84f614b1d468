using Velduran.Engine;

namespace Velduran;

/// <summary>The face of a player: the portrait of a hero, with the level below.</summary>
sealed class Avatar : TouchArea
{
    const string Default = "Knight", Faces = "Images/Characters/Heroes/HeroIcon/";
    const int SmallestPhoto = 6;

    readonly Image frame = new(Rarity.Plate((int)ItemRarity.Rare)) { Stretch = Stretch.Both };
    readonly UiNode window;
    readonly Label level = new("", Theme.Amount.Sized(16).In(Theme.Gold)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(6, 0, 6, 2) };
    readonly Panel plate;
    readonly float side;
    string? shown;

    public Avatar(string name = "", float size = 88) : base(name)
    {
        Size = new(side = size);
        plate = new("ui/panel_tooltip") { Size = new(size * 0.91f, 30), Anchor = At.Bottom, Position = new(0, 14), Blocks = false, Active = false, Content = [level] };
        window = new() { Stretch = Stretch.Both, Margin = size * 0.1f };
        Compose(frame, window, plate);
        LoadDefault();
    }

    public void LoadDefault() => LoadAvatar(Default);

    /// <summary>A hero, on the plate of its rarity.</summary>
    public void LoadAva(HeroModel hero)
    {
        LoadAvatar(hero.m_NameCode);
        frame.Show(Rarity.Plate((int)hero.m_Rarity));
    }

    /// <summary>The name of a hero, or the address of a picture; the first hero for whatever is neither.</summary>
    public void LoadAvatar(string hero)
    {
        if (hero == shown) return;
        shown = hero;
        bool isAddress = hero.Contains("://");
        Picture portrait = (hero == "" || isAddress ? null : ArtStore.Shared.Find(Faces + hero)) ?? ArtStore.Shared.Get(Faces + Default);
        window.DestroyChildren();
        // Only the head: it is the upper half of all heroes.
        window.Add(new Cutout(portrait) { Stretch = Stretch.Both, Radius = 8, PictureSize = side * 1.85f, PictureMiddle = new(0.47f, 0.76f) });
        if (!isAddress) return;
        var photo = new RemoteImage(Faces + Default) { Stretch = Stretch.Both, Alpha = 0 };
        window.Add(photo);
        photo.LoadImageFromURL(hero, SmallestPhoto, isThere => (photo.Alpha, window.Children[0].Active) = (isThere ? 1 : 0, !isThere));
    }

    /// <summary>The player's own, which is golden: that of a hero is white.</summary>
    public void ShowLevel(int value)
    {
        plate.Active = true;
        level.Write($"{LanguageUtils.GetLocalizeShort("lv", LanguageCategory.Common)} {value}");
    }

    protected override bool LightsUp => OnClick != null;
}
