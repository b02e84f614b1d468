using Velduran.Engine;

namespace Velduran;

/// <summary>A reward whose amount and signs grow with its plate.</summary>
class LargeReward : UiNode
{
    const float UsualSide = 100;

    readonly ItemReward reward = new(UsualSide) { Anchor = At.Middle };

    public LargeReward(float side)
    {
        (Size, reward.Scale) = (new(side), new(side / UsualSide));
        Compose(reward);
    }

    public void SetData(ItemRewardData data)
    {
        reward.SetData(data);
        reward.Tag($"{RewardLook.WorthOf(data)}");
    }
}
