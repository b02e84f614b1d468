using Velduran.Engine;

namespace Velduran;

/// <summary>Something is missing: how much of what, and below it the ways to get it.</summary>
abstract class MissingPopup<T>(float width = 560) : SingletonPopup<T> where T : MissingPopup<T>, new()
{
    readonly ItemReward m_ItemReward = new(110) { Anchor = At.Middle };
    readonly Label txtDesc = new("", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle, Margin = new(8, 4) };
    readonly PopupFrame frame = new(width: width);

    protected abstract IEnumerable<UiNode> Ways { get; }

    /// <param name="desc">Of the texts of the shop.</param>
    protected void Show(RewardType type, double amount, string desc) => Show(new ItemRewardData { type = type, count = amount }, "Shop/" + desc);

    /// <param name="desc">None when empty.</param>
    /// <param name="title">Unless it says by itself what is missing.</param>
    protected void Show(ItemRewardData missing, string desc, string? title = null)
    {
        Show();
        m_ItemReward.SetData(missing);
        frame.Title = title ?? TitleOf(missing);
        (txtDesc.Text, txtDesc.Active) = (desc, desc != "");
    }

    protected override UiNode Build()
    {
        frame.Add(new Showcase { Stretch = Stretch.Width, Height = 170, Content = [m_ItemReward] });
        frame.Add(txtDesc);
        foreach (UiNode way in Ways) frame.Add(way);
        return frame;
    }

    /// <summary>The player has received it.</summary>
    protected async Task Reveal(BaseRewardResponse response)
    {
        Hide();
        await RewardShower.ShowReward(response.data);
        UIHeader.getInstance().UpdateUI();
    }

    /// <summary>Whatever can be counted is missing in the plural, under the name by which it is sold.</summary>
    static string TitleOf(ItemRewardData missing)
    {
        string kind = missing.type.ToString(), which = missing.e_name_code == kind ? "" : missing.e_name_code;
        string many = LanguageUtils.GetLocalizeString(which == "" ? $"NotEnoughResource_{kind}" : $"NotEnoughResource_{kind}_{which}", "", LanguageCategory.Shop);
        return many == ""
            ? $"{LanguageUtils.GetLocalizeShort("not_enough", LanguageCategory.Shop)} {missing.GetRewardName()}"
            : $"{LanguageUtils.GetLocalizeShort("not_enough_many", LanguageCategory.Shop)} {many}";
    }

    protected static Button ShopButton(string name, Action onClick) => new(name, Style.Blue, "GameFeatures/Shop", "icons/features/shop") { Size = new(300, 80), OnClick = onClick };
}
