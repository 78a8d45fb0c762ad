/*
 * Puts one news card into a popup and, once the card's own Init is done, fits its claim button to
 * a place where it closes the popup.
 */
namespace Wendlow;

/// One piece of news by itself.
public sealed class NewsPopupView : DOTweenViewPopupAnimation
{
    public NewsPopupView(ItemVisualsHandle rewardVisuals)
    {
        NewsItemView = new(rewardVisuals);
        Popup = new(Terms.Get("Menu/News")) { Children = [NewsItemView] };
    }

    public NewsItemView NewsItemView { get; }
    public Button CloseButton => Popup.Close;

    public void Init(NewsItemData newsItemData)
    {
        NewsItemView.Init(newsItemData);
        // Green, so that Enter presses it.
        NewsItemView.ClaimButton.Tone = Hues.Go;
        // Must follow the card's Init, which sets both this state and the text. A later Refresh
        // would bring the list's wording back.
        if (!NewsItemView.HasRewardsStateChanger.CurrentState)
            NewsItemView.ClaimButton.Text = Terms.Get("Okay");
    }
}
