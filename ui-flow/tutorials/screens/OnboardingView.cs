namespace Vistrel;

/// Introduces a feature on a card with one button.
public class OnboardingView : StockDialogView
{
    public OnboardingView(string title, Node2D content)
    {
        Popup = new(title) { Children = [content, BackButton] };
        Popup.Close.Active = false;
    }

    public Button BackButton { get; } = new PushButton(Terms.Get("Onboarding/GotIt")) { Width = Sizes.ButtonWidth, Shortcuts = [Key.Escape] };
}
