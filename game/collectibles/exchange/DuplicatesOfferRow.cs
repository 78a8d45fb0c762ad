namespace Wendlow;

/// A pack that spare cards can be traded for.
public sealed class DuplicatesOfferRow : Node2D, IClickableItemView
{
    readonly Image _pack = new() { DieCut = true, Solid = false, Size = new(150) };
    readonly Label _name = new() { Style = Fonts.Label };
    readonly Label _dice = new() { Style = Fonts.Small };
    readonly PriceButton _price = new() { Width = 220 };
    Action<IClickableItemView>? _onClickAction;

    public DuplicatesOfferRow()
    {
        _price.Clicked += () => Guard.CallAll(_onClickAction, this);
        Children = [new Hollow { Children = [new Row(Gaps.M) { Children = [_pack, new Column { Grow = 1, Children = [_name, _dice] }, _price] }] }];
    }

    public DuplicatesOffer Offer { get; private set; } = null!;

    public void Init(DuplicatesOffer offer, int spares)
    {
        Offer = offer;
        _pack.Picture = offer.Pack.Icon;
        _name.Text = offer.Pack.Name;
        _dice.Text = Terms.Format("ExtraDice", offer.Dice);
        _dice.Active = offer.Dice > 0;
        _price.Show(Icons.SpareCards, offer.Price.GetPrettyNumber(), spares >= offer.Price ? Hues.Go : Hues.Off);
    }

    /// Not enough spare cards.
    public void Refuse() => _price.ShakeAngle(6, 0.4f);

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    public void UnregisterCallback() => _onClickAction = null;
}
