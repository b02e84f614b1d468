using Velduran.Engine;

namespace Velduran;

/// <summary>What is bought for rubies.</summary>
/// <param name="quantity">How many of it; below 1 nothing is said.</param>
/// <param name="bgColor">Tints the light behind its picture.</param>
/// <param name="text_code">Names the question that tells the quantity, as {0}; it needs no picture.</param>
readonly record struct ConfirmItemData(double quantity, int ruby, string bgColor = "FFFFFF", string text_code = "")
{
    /// <summary>Names texts; without them the picture must do.</summary>
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";

    /// <summary>Of what; gold is written as in a purse.</summary>
    public RewardType Type { get; init; }

    /// <summary>The quantity counts whole articles, such as chests.</summary>
    public bool AreArticles { get; init; }
}

/// <summary>The question before rubies are spent: <c>if (await PopupConfirmRuby.ShowAsync("Images/Shop/gold_1", new(1000, ruby: 50))) Buy();</c></summary>
sealed class PopupConfirmRuby : AskingPopup<PopupConfirmRuby, bool>
{
    const float LowFrame = 330, TallFrame = 540;

    readonly Label name = new("", Theme.Title.Sized(27)) { Stretch = Stretch.Width, Align = At.Middle };
    readonly Image item = new("ui/lock") { Size = new(140) };
    readonly Label amount = new("", Theme.Title.Sized(38).In(Theme.Gold));
    readonly Label description = new("", Theme.Warm.Sized(18)) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle };
    readonly Label left = new("", Theme.Note.Sized(20)) { Stretch = Stretch.Width, Align = At.Middle };
    readonly Label text = new("", Theme.RowTitle) { Stretch = Stretch.Both, Lines = 3, Align = At.Middle, Margin = new(14, 0) };
    readonly PopupFrame frame = new("Common/confirmation", width: 540, hasClose: false);
    readonly Showcase stage;
    readonly Button buy = new("btnContinue", Style.Green, "0", "icons/currency/ruby") { Size = new(220, 76), Letters = Theme.Button.Sized(26) };

    public PopupConfirmRuby()
    {
        buy.OnClick = () => Answer(true);
        stage = new()
        {
            Stretch = Stretch.Both,
            Content = [new Column(gap: 8) { Stretch = Stretch.Both, Align = At.Middle, Padding = new(18, 0), Content = [name, new Row(gap: 14) { item, amount }, description] }],
        };
    }

    protected override bool WhenClosed => false;

    /// <param name="picture">Of what is bought; none shows a text instead.</param>
    public static Task<bool> ShowAsync(string picture, ConfirmItemData data)
    {
        var (quantity, ruby, bgColor, text_code) = data;
        PopupConfirmRuby question = getInstance();
        string words = text_code == "" ? data.Name : string.Format(LanguageUtils.GetLocalizeShort(text_code, LanguageCategory.BattlePass), quantity);
        (question.name.Text, question.name.Active) = (words, words != "");
        (question.description.Text, question.description.Active) = (data.Description, data.Description != "");
        question.stage.Active = picture != "";
        if (picture != "") question.item.Show(picture);
        question.amount.Active = quantity >= 1 && text_code == "";
        question.amount.Text = data.AreArticles ? $"×{quantity}" : RewardLook.Write(data.Type, quantity);
        question.stage.RaysColor = MyUtils.ParseColor(bgColor);
        (question.text.Text, question.text.Active) = (words, picture == "");
        question.frame.FrameHeight = picture == "" ? LowFrame : TallFrame;
        question.buy.Text = $"{ruby:N0}";
        double rest = (DBHelper.GetGameData()?.ruby ?? 0) - ruby;
        bool canPay = rest >= 0;
        question.left.Text = string.Format(LanguageUtils.GetLocalizeShort(canPay ? "rubies_left" : "rubies_lacking", LanguageCategory.Common), Readable.Number(Math.Abs(rest)));
        question.buy.Letters = Theme.Button.Sized(26).AsPrice(canPay);
        return question.Ask();
    }

    protected override UiNode Build()
    {
        var cancel = new Button("btnClose", Style.Sand, "Default/cancel") { Size = new(220, 76), Letters = Theme.Button.Sized(26), IsBack = true, OnClick = Hide };
        foreach (UiNode part in (UiNode[])[stage, text, left, new Row(gap: 16) { cancel, buy }]) frame.Add(part);
        return frame;
    }
}
