/*
 * Lays out the news screen: a pane with the scrolling cards, the hint for an empty list and the
 * loading icon, and below it the two buttons. The pool makes the cards on demand from one
 * template. The view decides nothing itself; NewsViewController fills the pool and switches the
 * hint, the icon and the buttons.
 */
namespace Wendlow;

/// All news, the newest first.
public sealed class NewsView : DOTweenViewPopupAnimation
{
    public NewsView(ItemVisualsHandle rewardVisuals)
    {
        ScrollRect = new() { Content = VerticalLayoutGroup };
        NewsItemViewPool = new(VerticalLayoutGroup, () =>
        {
            // In the list this button opens the news, too. Enter and Space are for "Claim all".
            var entry = new NewsItemView(rewardVisuals)
            {
                ClaimButton = { Keyless = true },
                DescriptionText = { MaxLines = 2, AutoSize = (Fonts.Body.Size, Fonts.Body.Size) },
            };
            // Takes the same way as a click on the card, through the callback registered on it, so
            // there is one path for opening news.
            entry.ClaimButton.Clicked += entry.ReadButton.Press;
            return entry;
        });
        var list = new Pane(1240, lowHeight: 860) { Children = [new Hollow { Padding = 0 }, ScrollRect, NoNewsText, Loading] };
        Popup = new(Terms.Get("Menu/News")) { Broad = Sizes.BroadPopup, Children = [list, new Row(Gaps.S) { Children = [DiscordButton, ClaimAllButton] }] };
    }

    /// <summary>
    /// Hidden at first, since an empty list means nothing until the news has been loaded.
    /// </summary>
    public Emptiness NoNewsText { get; } = new(Picture.Shipped("newspaper"), Terms.Get("News/None"), Terms.Get("News/NoneHint")) { Active = false };
    public LoadingIcon Loading { get; } = new();
    public Button CloseButton => Popup.Close;
    public PushButton ClaimAllButton { get; } = new(Terms.Get("News/ClaimAll")) { Grow = 1 };
    public PushButton DiscordButton { get; } = new(Terms.Get("Menu/Community"), Hues.Info) { Grow = 1 };
    public ScrollView ScrollRect { get; }
    public Grid VerticalLayoutGroup { get; } = new() { Gap = new(Gaps.M), Padding = Gaps.M, Least = 760, Stretches = true };
    public ClickableItemViewPool<NewsItemView> NewsItemViewPool { get; }
}
