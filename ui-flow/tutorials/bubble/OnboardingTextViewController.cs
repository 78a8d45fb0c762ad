namespace Vistrel;

/// The bubble in which tutorials speak. It is never on the stack: steps place it, fill it, show it and hide it, in this order.
public sealed class OnboardingTextViewController : BaseViewController
{
    const double ReadingSeconds = 1.5;

    string[] _arguments = [];

    public ViewLoader ViewLoader { get; set; } = OnboardingOverlay.TextLoader();

    OnboardingTextView View => ViewLoader.GetView<OnboardingTextView>() ?? throw new InvalidOperationException("There is no bubble to speak in.");

    /// They stay for all later texts.
    public void SetFormatArguments(string[] arguments) => _arguments = arguments;

    /// Puts the text into the bubble as it stands: without format arguments, and without the hints to tap.
    public void SetText(string text) => View.Init(text, continueEnabled: false, continueImageEnabled: false);

    /// Puts the text into the bubble with the format arguments in its places: {0}, {1}.
    public void SetText(string? text, bool showContinueText, bool showContinueImage) =>
        View.Init(string.IsNullOrEmpty(text) ? "" : string.Format(text, _arguments), showContinueText, showContinueImage);

    /// After `SetText`, which takes the pictures away.
    public void SetTextSprite(IReadOnlyList<Picture>? sprite) => View.SetTextSprite(sprite);

    /// X and Y are the middle of the bubble.
    public void SetToRect(Rect rect) => View.SetToRect(rect);

    public void SetToRect(Node2D targetRectTransform) => View.SetToRect(targetRectTransform);

    /// Hidden during the delay, it does not come at all.
    public async Task Show(float delay, CancellationToken token)
    {
        var dismissals = ViewLoader.GetView<OnboardingTextView>()?.Dismissals ?? 0;
        await Game.Seconds(delay, token);
        var view = await ViewLoader.GetViewAsync<OnboardingTextView>(token) ?? View;
        if (view.Dismissals == dismissals)
            await view.Show(token);
    }

    /// Ends with a tap anywhere, but not before it can have been read by somebody who still clicks on what was there before.
    public async Task WaitForInput(CancellationToken token)
    {
        var button = View.OnboardingButton;
        button.Active = true;
        var shown = Game.SeenTime;
        try
        {
            do
                await button.OnClickAsync(token);
            while (!Pointer.Means(shown, most: ReadingSeconds));
        }
        finally
        {
            button.Active = false;
        }
    }

    public Task Hide(CancellationToken token, bool waitForAnimations) => View.Dismiss(token, waitForAnimations);
}
