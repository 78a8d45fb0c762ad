/*
 * Shows a past day enlarged and offers its question for a rewarded film. Init fills in the date
 * and the cell, and Refresh sets the button and message by whether a film is available. TryWatchAd
 * makes the purchase and reports the outcome to its caller, which may close the popup.
 */
namespace Wendlow;

/// A day that has passed, and the film for which its question is asked after all.
public sealed class StreakReplayView : AnimationView
{
    readonly Label _dateText = new() { Style = Fonts.Heading, Align = Align.Center };
    readonly Label _message = new() { Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true };
    /// <summary>
    /// At a scale of 2.4 the 76 wide cell measures about 182, which fits the node of height 200
    /// around it.
    /// </summary>
    readonly DateCellView _dateCellView = new() { StandsAlone = true, Size = new(DateCellView.Diameter), Anchor = Anchor.Center, Scale = new(2.4f) };
    readonly PriceButtonItemView _answerPriceItem;
    readonly RewardedAdPlacement _adPlacementPlayDay;
    readonly ProductBundleItemConfig _playDayOfferProduct;
    readonly Popup _popup;

    public StreakReplayView(ItemVisualsHandle prices, RewardedAdPlacement films, ProductBundleItemConfig product)
    {
        _adPlacementPlayDay = films;
        _playDayOfferProduct = product;
        _answerPriceItem = new(prices, Sizes.Button);
        _popup = AddPopup(new Popup(Terms.Get("StreakReplay/Title"), width: 920)
        {
            Children = [new Node2D { Height = 200, Children = [_dateCellView] }, _dateText, _message, _answerPriceItem],
        });
    }

    public Button CloseButton => _popup.Close;
    public Button AnswerButton => _answerPriceItem.Button!;
    public DailyStreakData DailyStreakData => _dateCellView.Data;

    public void Init(DailyStreakData dailyStreakData)
    {
        _dateText.Text = Terms.Get("DailyQuestionStreak/Title").Replace("[x]", dailyStreakData.Date.ToString("D", Terms.Culture));
        _dateCellView.Init(dailyStreakData, rightSideItem: false, leftSideItem: false, lastInStreak: false, animateState: false);
        Refresh();
    }

    /// <summary>
    /// Runs again after each attempt, because watching a film can change what is available.
    /// </summary>
    public void Refresh()
    {
        var available = Wallet.Economy.AmountOf(_adPlacementPlayDay) > 0;
        // Of a film only the type is shown, never an amount.
        _answerPriceItem.Show(Wallet.Economy, _adPlacementPlayDay.Create(0));
        _answerPriceItem.SetAvailable(available);
        _message.Text = Terms.Get(available ? "StreakReplay/Message" : "StreakReplay/NoFilms");
    }

    /// The film brings no goods to show, only the question: it needs no `PurchaseFlow`.
    public async Task TryWatchAd(Action<bool> onComplete, CancellationToken token)
    {
        var product = _playDayOfferProduct.Create();
        try
        {
            // If the product can't be bought, Purchase is not called and the caller gets false. If
            // Purchase throws, the caller is not called at all and the exception passes on after
            // the refresh.
            onComplete(Wallet.Economy.CanPurchase(product) && await Wallet.Economy.Purchase(product, token));
        }
        finally
        {
            // On success the callback may have closed this view already.
            if (Alive)
                Refresh();
        }
    }
}
