using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Something that was summoned, on the plate of its rarity.</summary>
class SummonPlate : TurningCard
{
    readonly BaseSlotItem cell;

    public SummonPlate() : this(108) { }

    protected SummonPlate(float size) : this(new BaseSlotItem(size, iconPart: 0.76f) { IsTouchable = false }, size) { }

    SummonPlate(BaseSlotItem cell, float size) : base(new Vector2(size), cell) => this.cell = cell;

    public override void LieDown(ItemRewardData reward, bool isNew)
    {
        base.LieDown(reward, isNew);
        cell.Show(Look.Picture, (int)Look.Rarity);
    }
}

/// <summary>The best of all: it waits, small, in the middle, and grows when its turn comes.</summary>
sealed class BestPlate() : SummonPlate(252)
{
    const float Small = 0.43f;

    public override void LieDown(ItemRewardData reward, bool isNew)
    {
        base.LieDown(reward, isNew);
        this.StopMotions();
        (Scale, Rotation) = (new(Small), 0);
    }

    /// <summary>Grows a little, and can hardly wait.</summary>
    public void Tremble(float seconds)
    {
        this.ScaleTo(Small * 1.35f, seconds, Ease.InQuad).InRealTime();
        this.TurnTo(-4, 0.06f).Then.TurnTo(4, 0.12f).Then.TurnTo(0, 0.06f).InRealTime().Repeat();
    }

    public override void Turn()
    {
        this.StopMotions();
        Rotation = 0;
        if (!IsOpen) this.ScaleTo(1, 0.3f, Ease.OutBack).InRealTime();
        base.Turn();
    }
}
