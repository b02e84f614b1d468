using Velduran.Engine;

namespace Velduran;

/// <summary>What is bought for rubies.</summary>
/// <param name="quantity">How many of it; below 1 nothing is said.</param>
/// <param name="bgColor">Tints the light behind its picture.</param>
/// <param name="text_code">Names what is said when there is no picture; {0} is the quantity.</param>
readonly record struct ConfirmItemData(double quantity, int ruby, string bgColor = "FFFFFF", string text_code = "");

/// <summary>The question before rubies are spent: <c>if (await PopupConfirmRuby.ShowAsync("Images/Shop/gold_1", new(1000, ruby: 50))) Buy();</c></summary>
sealed class PopupConfirmRuby : AskingPopup<PopupConfirmRuby, bool>
{
    readonly Image item = new("ui/lock") { Size = new(120) };
    readonly Label amount = new("", Theme.Title.Sized(26)), text = new("", Theme.RowTitle) { Stretch = Stretch.Both, Lines = 3, Align = At.Middle, Margin = new(14, 0) };
    readonly Showcase stage;
    readonly Button buy = new("btnContinue", Style.Green, "0", "icons/currency/ruby") { Size = new(220, 76), Letters = Theme.Button.Sized(26) };

    public PopupConfirmRuby()
    {
        buy.OnClick = () => Answer(true);
        stage = new() { Stretch = Stretch.Both, Align = At.Middle, Content = [new Column(gap: 4) { Content = [item, amount] }] };
    }

    protected override bool WhenClosed => false;

    /// <param name="picture">Of what is bought; none shows a text instead.</param>
    public static Task<bool> ShowAsync(string picture, ConfirmItemData data)
    {
        var (quantity, ruby, bgColor, text_code) = data;
        PopupConfirmRuby question = getInstance();
        question.stage.Active = picture != "";
        if (picture != "") question.item.Show(picture);
        question.amount.Active = quantity >= 1;
        question.amount.Text = Readable.Number(quantity);
        question.stage.RaysColor = MyUtils.ParseColor(bgColor);
        question.text.Active = picture == "";
        if (picture == "") question.text.Text = string.Format(LanguageUtils.GetLocalizeShort(text_code, LanguageCategory.BattlePass), quantity);
        question.buy.Text = $"{ruby:N0}";
        bool canPay = DBHelper.GetGameData()?.ruby >= ruby;
        (question.buy.Style, question.buy.Letters) = (canPay ? Style.Green : Style.Gray, Theme.Button.Sized(26).In(MyUtils.GetPriceColor(canPay)));
        return question.Ask();
    }

    protected override UiNode Build() => new PopupFrame("Common/confirmation", width: 540, hasClose: false)
    {
        FrameHeight = 420,
        Content =
        [
            stage, text,
            new Row(gap: 16) { Content = [new Button("btnClose", Style.Gray, "Default/cancel") { Size = new(220, 76), Letters = Theme.Button.Sized(26), IsBack = true, OnClick = Hide }, buy] },
        ],
    };
}
