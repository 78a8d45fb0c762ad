/*
 * Shows the text of a choice beside its cost and reports a click to one callback. The constructor
 * builds the parts once, and Init fills them. The callback receives the view itself, so the
 * receiver reads ChoiceConfig to learn what was chosen.
 */
namespace Wendlow;

/// One of several things to decide on, with what it costs. Made for chance cards with a choice, which no screen offers today.
public sealed class ChoiceItemView : Node2D, IClickableItemView
{
    readonly Label _text = new() { Style = Fonts.Label, Grow = 1, Wrap = true };
    readonly EconomyItemView _cost;
    Action<IClickableItemView>? _onClickAction;

    public ChoiceItemView(ItemVisualsHandle prices)
    {
        var icon = new Image { Solid = false, DieCut = true, Size = new(64) };
        var amount = new Label { Style = Fonts.Number };
        _cost = new()
        {
            VisualsHandle = prices,
            IconImage = icon,
            AmountText = amount,
            Children = [new Row(Gaps.XS) { Align = Align.Center, Children = [icon, amount] }],
        };
        var card = new Card { Children = [new Row(Gaps.M) { Align = Align.Center, Children = [_text, _cost] }] };
        var button = ScaleOnInput.ButtonFor(card);
        // The field is read at each click, so a callback registered later is still reached, and
        // after UnregisterCallback a click does nothing.
        button.Clicked += () => _onClickAction?.Invoke(this);
        Children = [card, button];
    }

    public IChoiceConfig? ChoiceConfig { get; private set; }

    public void Init(IChoiceConfig choiceConfig, Economy economy)
    {
        ChoiceConfig = choiceConfig;
        _text.Text = choiceConfig.ChoiceText ?? "";
        var cost = choiceConfig.GetCost(economy);
        // Set on both paths, so a view that last showed a free choice brings its price back.
        _cost.Active = cost != null;
        if (cost != null)
            _cost.Init(cost);
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction = action;

    public void UnregisterCallback() => _onClickAction = null;
}
