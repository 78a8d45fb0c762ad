/*
 * Assembles shop cells and feature icons by hand from small nodes and feature objects. A feature
 * is given the nodes it may change when it is constructed, and the item, balance and look later.
 * Cells runs its features itself; ShelfOfSingles registers a cell factory in a visuals handle and
 * leaves it to the shelf to call. PlainFeatureList does the same kind of thing with a prefab
 * source that looks pictures up by name.
 */
using Tallymar;
using Tallymar.Hud;
using Wendlow;

namespace Gallery.Samples;

/// Views that are put together from small pieces.
static class CellPieceSamples
{
    /// One template; the looks give it picture, name, tag, colour and width.
    public static Node2D Cells()
    {
        var (items, economy) = ItemSamples.Open();
        // This JSON reaches the colour and layout features through JsonData. It asks for a width
        // of 520 where the card starts at 320, so the second cell comes out wider and tinted while
        // the template stays the same.
        const string Golden = """{"Graphic":{"Color":"#FFE09E"},"LayoutElement":{"PreferredWidth":520,"PreferredHeight":400}}""";
        return new Row(Gaps.M)
        {
            Anchor = Anchor.Center,
            Children =
            [
                Cell(new() { SingularName = "Some cash", Icon = Icons.Cash }),
                Cell(new() { SingularName = "A surprise", Description = "Best value", Icon = Icons.Gift, JsonData = Golden }),
            ],
        };

        Card Cell(ItemVisualConfig look)
        {
            var icon = new Image { DieCut = true, Height = 180 };
            var title = new Label { Style = Fonts.Label, Align = Align.Center };
            var tag = new Label();
            var chip = new Chip(tag) { Tone = Hues.Event };
            var card = new Card { Size = new(320, 400), Children = [icon, title, new Row { Justify = Align.Center, Children = [chip] }] };
            // Each feature holds only the nodes it changes, so supporting one more part of a look
            // means adding an entry here, not touching the others.
            IItemViewFeature[] features =
            [
                new IconItemViewFeature(icon),
                new TitleItemViewFeature(title),
                new DiscountTagItemViewFeature(tag, chip),
                new ColorItemViewFeature(card),
                new LayoutElementItemViewFeature(card),
            ];
            foreach (var feature in features)
                feature.Init(items.Cash.Create(1), economy, look);
            return card;
        }
    }

    /// A shelf that is one cell of a shop, with things of which nobody needs two. The first is hers already.
    public static Node2D ShelfOfSingles()
    {
        var assets = ShopSamples.Open(cash: 3000);
        var shelfType = assets.Shop.DiceShelf;
        // Takes at most three faces that can be bought. There must be at least one, since the next
        // line uses the first.
        var faces = assets.Cosmetics.Avatars.GetProductItems().Where(it => it.Cosmetic.CanPurchase).Take(3).ToArray();
        // Buying the first face before the shelf is built lets one cell show the owned state and
        // the others a price.
        Wallet.Economy.AddItem(faces[0].Cosmetic.Create(1));
        // The handle maps type names to looks. The shelf and all its faces must be registered
        // before shelf.Init, which finds its heading and cells through it.
        var place = new ItemVisualsHandle { Name = "Singles" };
        place.AddVisualConfig(shelfType.TypeName, new ItemVisualConfig { SingularName = "New faces" });
        foreach (var face in faces)
            place.AddVisualConfig(face.TypeName, new ItemVisualConfig { Icon = face.Cosmetic.IconSprite, ItemViewPrefab = Cell });
        var title = new Label { Style = Fonts.Heading };
        var cells = new Row(Gaps.M);
        var card = new Card(Gaps.M) { Padding = Gaps.L, Children = [title, cells] };
        var shelf = new ShopLayoutItemView(cells, place) { HeaderText = title, Anchor = Anchor.Center, Children = [card] };
        // The bundle carries the shelf's own type name, the same key under which its heading was
        // registered, and holds one product for each face.
        shelf.Init(Wallet.Economy, shelfType, new BundleItem(1, shelfType.TypeName, [.. faces.Select(face => face.Create())]));
        return new() { Children = [shelf] };

        // Passed as a factory, so each face gets its own nodes. It captures the handle and the
        // assets, and both the price and the check mark go into the ground; the purchase feature
        // is given both, as only it knows whether the item is owned.
        OneTimeShopItem Cell()
        {
            var icon = new Image { DieCut = true, Height = 180 };
            var price = new PriceButtonItemView(assets.Items.RowVisuals);
            var owned = new Row { Height = Sizes.SmallButton, Justify = Align.Center, Children = [new CheckMark { Size = new(84) }] };
            var ground = new Hollow { Width = 280, Children = [icon, price, owned] };
            return new()
            {
                ShopItemViewVisuals = place,
                PriceItemView = price,
                PurchaseButton = price.Button,
                Features = [new IconItemViewFeature(icon), new OneTimePurchaseItemFeature(ground, 0.75f, price, owned)],
                Children = [ground],
            };
        }
    }

    public static Node2D PlainFeatureList()
    {
        var list = new FeatureHUDContainer(new IconsByName()) { Anchor = Anchor.Center };
        // Each name travels as the TypeName of a Content, and IconsByName uses it as the name of a
        // shipped picture, so a new entry needs a picture of that name.
        foreach (var icon in new[] { "trophy", "balloon", "luggage" })
            list.OnFeatureAvailableChanged(new(null, new Content(icon)), active: true);
        return list;
    }

    sealed record Content(string TypeName) : IFeatureContent
    {
        public string ContentId => TypeName;
        public bool IsUnlocked => true;
    }

    sealed class IconsByName : PrefabSource
    {
        /// <summary>
        /// Returns a function, not a node, so a fresh view is made at each call.
        /// </summary>
        public override Func<Node> GetPrefab(ITypedObject item) =>
            () => new FeatureItemView { Size = new(Sizes.Tool), Children = [new Image(Picture.Shipped(item.TypeName)) { DieCut = true }] };
    }
}
