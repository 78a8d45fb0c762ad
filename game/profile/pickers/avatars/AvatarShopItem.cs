namespace Wendlow;

/// A face that is for sale.
public sealed class AvatarShopItem : ShopItemView
{
    readonly Label _name = new() { Style = Fonts.Heading, Align = Align.Center };
    readonly BoolStateChanger _canPurchaseStateChanger;

    /// `prices` has their pictures. The catalogue knows how rare a face is, and so the colour behind it.
    public AvatarShopItem(ItemVisualsHandle prices, CosmeticItemConfigs avatars)
    {
        var ground = new RoundedImage { Color = Hues.Sand };
        ShopItemViewVisuals = prices;
        var tones = Enum.GetValues<Rarity>().Select(it => new ShopCosmeticRarity.ItemRarity(it, it.Tone().Pale(0.62f)));
        Features = [new ShopCosmeticRarity(ground, avatars, [.. tones])];
        var price = new PriceButtonItemView(prices, Sizes.Button);
        var notSold = new Label { Text = Terms.Get("Profile/NotForSale"), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Active = false };
        PriceItemView = price;
        PurchaseButton = price.Button;
        ItemView = new CosmeticItemView { Anchor = Anchor.Center, Scale = new(1.8f) };
        _canPurchaseStateChanger =
            new(new SetEnabledStateSwitcher(price, false, true), new SetEnabledStateSwitcher(notSold, true, false)) { CurrentState = true };
        Children = [new Column(Gaps.M) { Children = [new Node2D { Height = 440, Children = [ground, ItemView] }, _name, price, notSold] }];
    }

    public override void Init(Economy economy, IItemFactory? factory, IEconomyItem? item)
    {
        base.Init(economy, factory, item);
        if (ItemView is not CosmeticItemView face || factory is not IProductItemFactory product
            || economy.GetFactory(product.Create().ReceivedItem.TypeName) is not Cosmetic cosmetic)
            return;
        face.Init(economy.GetItem(cosmetic) ?? cosmetic.Create(0));
        face.Init(cosmetic);
        _name.Text = Terms.OrText(cosmetic.DisplayName);
    }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        if (item is not IProductItem product || product.ReceivedItem.TypeName.GetItemFactory() is not Cosmetic cosmetic)
            return;
        ShowPrice(Wallet.Economy, product);
        _canPurchaseStateChanger.SetState(cosmetic.CanPurchase);
    }
}
