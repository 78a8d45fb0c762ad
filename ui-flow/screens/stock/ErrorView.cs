namespace Vistrel;

/// Something went wrong, and one button leads on.
public sealed class ErrorView : StockDialogView
{
    readonly Label _message = new() { Style = Fonts.Label, Wrap = true, MinHeight = 180, Align = Align.Center, AlignDown = Align.Center };

    public ErrorView()
    {
        Layer = Layers.Errors;
        Popup = new() { Children = [_message, RestartButton] };
        Popup.Close.Active = false;
    }

    public PushButton RestartButton { get; } = new();

    public void Init(string title, string message)
    {
        Popup.Title = title;
        _message.Text = message;
        RestartButton.Text = Terms.Get("Try again");
    }
}
