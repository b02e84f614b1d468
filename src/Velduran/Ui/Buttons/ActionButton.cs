namespace Velduran;

/// <summary>One of a list of buttons that all tell the same listener their own word.</summary>
sealed class ActionButton : Button
{
    string action = "";

    public ActionButton() : base("", Style.Blue) => OnClick = () =>
    {
        if (action != "") buttonAction?.Invoke(action);
    };

    public Action<string>? buttonAction { get; set; }

    public void SetAction(string action, string label) => (this.action, Name, Text) = (action, action, label);
}
