namespace Wendlow;

/// What the gold pass adds to the free one, and below it what the diamond pass does, the gold's share included.
public sealed class PassInfoView : AnimationView
{
    readonly Track _gold, _diamond;
    readonly Label _stockText = new() { Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center };
    readonly Popup _popup;

    public PassInfoView(ItemVisualsHandle visuals)
    {
        _gold = new(visuals, Icons.GoldPass, "Gold Travel Pass", Hues.Gold);
        _diamond = new(visuals, Icons.DiamondPass, "Diamond Travel Pass", Hues.Event);
        _popup = AddPopup(new Popup(Terms.Get("Passes/InfoTitle")) { Children = [_gold, _diamond, _stockText] });
    }

    public Button CloseButton => _popup.Close;

    /// The caps are how many more dice she can hold than without a pass.
    public void Init(Dictionary<string, IEconomyItem> goldItems, Dictionary<string, IEconomyItem> diamondItems, int goldCap, int diamondCap,
        TravelPassEventContent passEventContent)
    {
        _gold.Init(goldItems, goldCap);
        _diamond.Init(diamondItems, diamondCap);
        _stockText.Text = passEventContent.StockDiceText;
    }

    sealed class Track : Hollow
    {
        readonly ItemViewPool<PassInfoRewardItemView> _rewardItems;
        readonly Chip _diceCapAmount;

        public Track(ItemVisualsHandle visuals, Picture icon, string title, SKColor tone)
        {
            var cells = new Grid { Columns = 5, Gap = new(Gaps.S), Cell = new(float.NaN, 180) };
            var heading = new Label { Text = Terms.Get(title), Style = Fonts.Label, Grow = 1 };
            _rewardItems = new(cells, () => PassInfoRewardItemView.Cell(visuals));
            _diceCapAmount = new() { Tone = tone };
            Tone = tone.Pale(0.72f);
            Padding = Gaps.M;
            Children = [new Row(Gaps.S) { Align = Align.Center, Children = [new Image(icon) { Size = new(84) }, heading, _diceCapAmount] }, cells];
        }

        public void Init(Dictionary<string, IEconomyItem> items, int diceCap)
        {
            // Both tracks have the same order, with dice before cash.
            _rewardItems.SetForEach(items.Values.OrderByDescending(item => item.TypeName), (item, view) => view.Init(item));
            _diceCapAmount.Text = Terms.Format("PassOfferDiceCapIncrease", diceCap);
        }
    }
}
