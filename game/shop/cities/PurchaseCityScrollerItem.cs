/*
 * Shows one city as a row with a price button. The city arrives through Init and the product
 * through ConfigureProduct, in either order, and each of them refreshes whether the button can be
 * pressed.
 */
namespace Wendlow;

/// A city with its flag and its price.
public sealed class PurchaseCityScrollerItem : ScrollerCellView<CityConfig>, IClickableItemView
{
    readonly Label _cityName = new() { Style = Fonts.Label }, _countryName = new() { Style = Fonts.Small };
    readonly LoadableImage _flag = new() { Solid = false, Size = new(88) };
    readonly RoundedImage _background = new() { Color = Hues.Sand };
    readonly PriceButtonItemView _price;
    Action<IClickableItemView>? _onClick;

    public PurchaseCityScrollerItem(ItemVisualsHandle visuals, bool showsPrice = true)
    {
        Height = Sizes.Button;
        _price = new(visuals) { Width = 270, Active = showsPrice };
        // Subscribed once, with _onClick read at the click: a reused row needs no new wiring, and
        // a click without a callback does nothing.
        PurchaseButton.Clicked += () => _onClick?.Invoke(this);
        var names = new Column { Grow = 1, Children = [_cityName, _countryName] };
        Children = [_background, new Row(Gaps.M) { Padding = new(Gaps.M, 0), Children = [_flag, names, _price] }];
    }

    public CityConfig? City { get; private set; }
    public ProductBundleItemConfig? ProductConfig { get; private set; }
    public Button PurchaseButton => _price.Button!;

    public override void Init(CityConfig data, int index)
    {
        City = data;
        _cityName.Text = data.CityName;
        _countryName.Text = data.CountryName;
        _flag.SetImagePath(data.FlagImageURL);
        RefreshPurchaseState();
    }

    public void ConfigureProduct(ProductBundleItemConfig? productConfig)
    {
        ProductConfig = productConfig;
        // Without a product the price is left as drawn, and the refresh below disables the button.
        if (productConfig != null)
            _price.Show(Wallet.Economy, productConfig.Create().Price);
        RefreshPurchaseState();
    }

    /// <summary>
    /// CanPurchase is asked about a newly created product, so the answer fits the wallet at the
    /// time of the call. It does not follow later changes by itself.
    /// </summary>
    public void RefreshPurchaseState() => PurchaseButton.Enabled = ProductConfig != null && Wallet.Economy.CanPurchase(ProductConfig.Create());

    public void ApplyAlternateStyle(bool useAlternateBackground) => _background.Color = useAlternateBackground ? Hues.Sand.Pale(0.5f) : Hues.Sand;

    public void RegisterCallback(Action<IClickableItemView> action)
    {
        // Replaces an earlier callback, so one click is never reported to two.
        _onClick = action;
        RefreshPurchaseState();
    }

    public void UnregisterCallback() => _onClick = null;
}
