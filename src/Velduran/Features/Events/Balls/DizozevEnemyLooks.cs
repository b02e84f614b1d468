/*
 * Draws a monster as three children of one node: the block, the figure in its holder, and the
 * plate with the health bar. The parent node already stands at its final cell, so DropIn and
 * StepDown shift this node away from it and let it glide back to middle. Pounce and GoBack move
 * the figure's holder alone, while the block stays. Flinch only sets dent, and Animate turns it
 * into a wobble of the block frame by frame.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.DizozevGameConstants;

namespace Velduran;

/// <summary>A monster as it is seen: the block that balls bounce off, the figure on it and its health.</summary>
sealed class DizozevEnemyLooks : Node
{
    public const float StepSeconds = 0.16f, PounceSeconds = 0.16f;

    const float appearDuration = 0.5f, DropsFrom = 10, DentSeconds = 0.18f, Dent = 0.08f, EagerPace = 3;

    /// <summary>Parts of its block.</summary>
    const float Tallest = 0.9f, Widest = 0.98f, MiniBossSize = 1.25f, Feet = -0.27f, BarHeight = -0.34f;

    readonly Node block = new("block"), animHolder = new("figure"), plate = new("plate");
    readonly FighterLooks figure;
    readonly BloodBar bloodBar;
    readonly Vector2 middle, stand;
    readonly int cells;
    float dent;

    public DizozevEnemyLooks(DBDizozevEnemy row, EnemyRank rank, EnemyAttackType attackType, int cells) : base("looks")
    {
        (this.cells, middle, stand) = (cells, new(0, (cells - 1) / 2f), new(0, Feet * cells + row.data.positionOffset));
        string colour = rank != EnemyRank.Mob ? "boss" : attackType == EnemyAttackType.Gunner ? "gunner" : "melee";
        block.Add(new Sprite("fair/balls/block_" + colour) { Layer = BattleLayer.Shadows });
        figure = new(row.name_code) { HasShadow = false, Facing = MoveDirect.Left };
        animHolder.Add(figure);
        // The smaller ratio makes the figure fit a cell both ways: one 1.8 high and 1.4 wide gets
        // min(0.5, 0.7) = 0.5. A boss is then doubled for its two cells, and a mini-boss grows by
        // a quarter although it has just one.
        animHolder.Scale = new((rank == EnemyRank.MiniBoss ? MiniBossSize : cells) * row.data.animScale * Math.Min(Tallest / figure.Height, Widest / figure.Width));
        bloodBar = new(PlayTeam.Team_B) { Size = new(cells == 1 ? 72 : 112, 16), WritesInFull = true, m_HideWhenNoValue = false };
        bloodBar.SetShowHp(true);
        bloodBar.Show();
        plate.Add(bloodBar);
        (plate.Position, plate.Scale) = (new(0, (BarHeight - 0.04f * (cells - 1)) * cells), new(SignScale * (cells == 1 ? 1 : 1.35f)));
        Add(block);
        Add(animHolder);
        Add(plate);
        if (rank != EnemyRank.Mob) Add(NewBossIcon());
    }

    public void ShowHealth(float left, float all)
    {
        // The trail is for losses; at full health, as on a fresh spawn, the bar is set without
        // one.
        bloodBar.SetValue(left / all, trails: left < all);
        bloodBar.SetHpValue(left);
    }

    /// <param name="isEager">It stands before the hero, and can hardly wait.</param>
    public void DropIn(bool isEager)
    {
        // Subtracting the parent's height lets every drop begin at height 10 whatever the row: for
        // a cell at y = 3 the local start is 7.
        Arrive(from: new(0, DropsFrom - Parent!.Position.Y), isEager);
        this.MoveTo(middle, appearDuration, Ease.InQuad).Then.Call(SoundConfig.getInstance().PlaySoundBallRow)
            .ScaleTo(new Vector2(1.14f, 0.78f), 0.06f).Then.ScaleTo(1, 0.25f, Ease.OutBack);
    }

    /// <inheritdoc cref="DropIn"/>
    public void StepDown(bool isEager)
    {
        // The parent is already one row lower, so one unit above the middle is where the monster
        // was seen before.
        Arrive(from: middle + Vector2.UnitY, isEager);
        this.MoveTo(middle, StepSeconds, Ease.InOutQuad).ScaleTo(new Vector2(0.94f, 1.08f), StepSeconds).Then.ScaleTo(1, 0.2f, Ease.OutBack);
    }

    public void Flinch()
    {
        figure.Flinch(0.8f);
        dent = 1;
    }

    public void Shoot() => figure.Swing();

    /// <summary>Leaps off its block to the hero's side and strikes.</summary>
    public void Pounce(Vector2 hero, Action landed)
    {
        // The side it comes from, -1 for the left. From x = -0.5 against a hero at 1, a one-cell
        // monster lands at 1 - 0.7 = 0.3 and faces right; a boss keeps 1.1 away.
        float side = ScenePosition.X < hero.X ? -1 : 1;
        (figure.Facing, figure.Depth, figure.Landed) = (side < 0 ? MoveDirect.Right : MoveDirect.Left, hero.Y - 1, landed);
        Vector2 beside = hero + new Vector2(side * (0.3f + 0.4f * cells), DizozevPlayerController.Feet);
        // The holder's position is relative to this node, hence the subtraction. Landed is set
        // above, before the strike that is to report through it can begin.
        animHolder.MoveTo(beside - ScenePosition, PounceSeconds).Then.Call(() => figure.Strike(mostSeconds: 0.5f));
    }

    public void GoBack()
    {
        figure.Facing = MoveDirect.Left;
        animHolder.MoveTo(stand, PounceSeconds);
    }

    /// <summary>Block and figure go up in smoke, wherever each is.</summary>
    public void Vanish()
    {
        GamePrefabManager.getInstance().Burst(DizozevBursts.Smoke, ScenePosition);
        // A figure that has pounced is away from its block and gets a cloud of its own. Taking off
        // stand moves that cloud from the feet to the body.
        if (animHolder.Position != stand) GamePrefabManager.getInstance().Burst(DizozevBursts.Smoke, animHolder.ScenePosition - stand);
    }

    /// <summary>
    /// The pool may hand back a monster that was struck, turned or away from its block, so pose,
    /// place and scale start afresh.
    /// </summary>
    protected override void Enabled()
    {
        figure.Reset();
        (figure.Facing, animHolder.Position, block.Scale, dent) = (MoveDirect.Left, stand, new(cells), 0);
    }

    protected override void Disabled()
    {
        this.StopMotions();
        // The holder has motions of its own, which stopping this node's does not name.
        animHolder.StopMotions();
    }

    protected override void Animate()
    {
        if (dent == 0) return;
        dent = Math.Max(0, dent - Clock.Delta / DentSeconds);
        // A damped swing: at dent 1 the block is 0.08 smaller, at 1/3 the cosine is -1 and it is
        // about 0.027 larger, and at 0 it is back to exactly its cells.
        block.Scale = new(cells - Dent * dent * MathF.Cos((1 - dent) * 1.5f * MathF.PI));
    }

    void Arrive(Vector2 from, bool isEager)
    {
        this.StopMotions();
        (Position, Scale, figure.Depth) = (from, Vector2.One, Parent!.Position.Y);
        figure.Skeleton.Play(0, "idle", loops: true, speed: isEager ? EagerPace : Anywhere.Between(0.85f, 1.15f));
    }

    /// <summary>
    /// Multiplying by points per unit and dividing by the picture's width makes the skull 0.42
    /// units wide on one cell and 0.58 on two, whatever the picture's size.
    /// </summary>
    Node NewBossIcon()
    {
        var skull = new Sprite("ui/boss_skull") { Layer = BattleLayer.Signs };
        var icon = new Node("bossIcon") { skull };
        (icon.Position, icon.Scale) = (new Vector2(0.42f, 0.4f) * cells, new((0.26f + 0.16f * cells) * skull.Picture.PointsPerUnit / skull.Picture.Size.X));
        return icon;
    }
}
