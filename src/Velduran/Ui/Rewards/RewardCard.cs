/*
 * Puts picture, rarity and amount on a frame that the base class turns, for the table that
 * PopupChestOpen2 deals. LieDown fills the card and hides the name, and Turn fades it in, so the
 * name does not give away a card that still lies face down.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A reward in the frame of its rarity, with its name below.</summary>
sealed class RewardCard : TurningCard
{
    const float CardWidth = 174, CardHeight = 220;

    readonly HeroFrame frame;
    readonly Image picture = new("ui/lock") { Size = new(108) };
    readonly Label name = new("", Theme.Warm.Sized(19)) { Position = new(-4, CardHeight + 6), Size = new(CardWidth + 8, 34), Align = At.Top };

    public RewardCard() : this(new HeroFrame(CardWidth) { IsTouchable = false }) { }

    /// <summary>
    /// The frame goes both to the base class and into the field, so it must exist before the base
    /// constructor runs.
    /// </summary>
    RewardCard(HeroFrame frame) : base(new(CardWidth, CardHeight), frame)
    {
        this.frame = frame;
        frame.Add(picture);
        Compose(name);
    }

    public override void LieDown(ItemRewardData reward, bool isNew)
    {
        // Look is read below, so the base must take the reward first.
        base.LieDown(reward, isNew);
        picture.Show(Look.Picture);
        frame.ShowRarity((int)Look.Rarity, (int)Look.Rarity);
        frame.ShowsLetter = reward.type is RewardType.shard or RewardType.equipment or RewardType.gloves or RewardType.helmet;
        frame.Write($"{RewardLook.CountOf(reward)}");
        (name.Text, name.Alpha) = (reward.GetRewardName(), 0);
    }

    public override void Turn()
    {
        base.Turn();
        name.FadeTo(1, 0.2f).InRealTime();
    }
}
