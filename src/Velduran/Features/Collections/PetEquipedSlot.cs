/*
 * Shows one pet place as a small meadow with an animated figure, a plus sign while it is open and
 * empty, a padlock while it is closed, and a level plate. Update compares the name in Shown with
 * the one already standing and has Stand rebuild the figure only when they differ, so a mere
 * change of level leaves the animation running. Receive moves the node that Stand made, so it has
 * an effect only once a pet is there.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A place on the meadow, with the pet that stands there.</summary>
sealed class PetEquipedSlot : CollectionPlace
{
    const float PointsPerUnit = 112, JumpSeconds = 0.3f, BetweenBreaths = 0.31f;

    static readonly Vector2 jumpsFrom = new(-0.5f, 1.6f);

    readonly int place;
    readonly Scenery meadow = new(PointsPerUnit) { Stretch = Stretch.Both, Clips = false };
    readonly LevelPlate level = new() { Anchor = At.Bottom, Position = new(0, 44) };
    readonly Image plus = new("ui/plus") { Size = new(44), Anchor = At.Bottom, Position = new(0, -20) };
    readonly Image padlock = new("ui/lock") { Size = new(36, 43), Anchor = At.Bottom, Position = new(0, -20) };
    readonly BurstPool dust;
    Node? pet;
    string standing = "";

    public PetEquipedSlot(int place)
    {
        this.place = place;
        Size = new(116, 150);
        dust = new(meadow.Floor, 1, [new("effects/smoke", 6, 0.5f) { Speed = 1.4f, Direction = 90, Fan = 180, From = 0.3f, To = 0.6f, Fade = 0.7f }]);
        Compose(meadow, plus, padlock, level);
    }

    /// <summary>It jumps onto the meadow by itself.</summary>
    public override void Receive(UiNode cell)
    {
        if (pet == null) return;
        pet.Position = jumpsFrom;
        // The dust waits for the end of the move, at the origin where the pet comes to rest.
        pet.Begin().MoveTo(Vector2.Zero, JumpSeconds, Ease.InQuad).Then.Call(() => dust.Play(Vector2.Zero)).InRealTime();
    }

    protected override void Update(CollectionModel? item, bool isOpen)
    {
        if (Shown != standing) Stand(Shown);
        padlock.Active = !isOpen;
        plus.Active = isOpen && item == null;
        plus.ShowNotice(plus.Active);
        level.Active = item != null;
        if (item != null) level.Show(item.m_Level);
    }

    void Stand(string name)
    {
        // An empty name stops after this clearing, and the null in pet is what Receive checks.
        pet?.Destroy();
        pet = null;
        standing = name;
        if (name == "") return;
        var figure = new Figure("Prefabs/UI/Pet/" + name) { InRealTime = true, Layer = 1 };
        figure.Skeleton.Play(0, "idle", loops: true);
        // Staggers the idle loops by place, 0 s for place 0 and 0.62 s for place 2, so that
        // neighbours do not breathe in step.
        figure.Skeleton.Advance(place * BetweenBreaths);
        meadow.Floor.Add(pet = new Node(name) { figure, new Shadow(layer: 0) });
    }
}
