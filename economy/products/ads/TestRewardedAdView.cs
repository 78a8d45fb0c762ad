namespace Tallymar;

/// A number that counts down where an advertisement would be.
public sealed class TestRewardedAdView : DOTweenViewPopupAnimation
{
    readonly Label _countdownText = new() { Style = Fonts.Title.At(150), Align = Align.Center };

    public TestRewardedAdView() => Popup = new(Terms.Get("Ad/Test")) { Children = [_countdownText] };

    public Button CloseButton => Popup.Close;

    public void SetTimeLeft(int timeLeft) => _countdownText.Text = timeLeft.ToString();
}
