using Newtonsoft.Json.Linq;
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// Profiles, and how the player changes hers.
static class ProfileSamples
{
    static List<CountryData> Countries => [.. GameContent.Shipped.Countries.Select(it => new CountryData { Code = it.Code, Name = it.Name })];
    static IReadOnlyList<Cosmetic> Faces => ProfileIconItemView.ProfileIconsCosmetics.CosmeticItems;

    public static Node2D Own()
    {
        var assets = Begin();
        var user = WendlowProfileUserData.GetLocalPlayer();
        user.Username = "Wandering Mathilde W";
        user.CountryCode = "FR";
        user.PlayerScore = 12_345;
        user.CityQuestionsAnswered = 1204;
        user.PurchasedPassExpiresAt = long.MaxValue;
        user.Currencies = JObject.Parse("""{ "currencies": { "Items": [{ "_typeName": "QuestionCorrects0", "_amount": 980 }] } }""");
        var view = new ProfilePopupView();
        view.Init(user, assets.Profile.ProfileStats, localUser: true).Forget();
        view.SetTeam(Picture.Shipped("eagle"), "The Night Owls");
        return view;
    }

    public static Node2D Newcomer() => FirstDay(own: false);

    public static Node2D NewcomersOwn() => FirstDay(own: true);

    public static Node2D Editing() => Edit(canSetCountry: true);

    public static Node2D EditingWithCountryChosen() => Edit(canSetCountry: false);

    public static Node2D Avatars()
    {
        var assets = Begin();
        var view = new SelectAvatarView();
        assets.Profile.AvatarPicker.Init(2);
        assets.Profile.AvatarPicker.InitView(view);
        return view;
    }

    public static Node2D AvatarOffer()
    {
        var view = new AvatarOfferView(Begin().Profile.AvatarOfferCells);
        view.Init([(Faces[10].Id + "Product").GetEconomyItem(1)!], Wallet.Economy);
        return view;
    }

    public static Node2D AvatarCells()
    {
        var assets = Begin();
        var row = new Row(Gaps.L) { Anchor = Anchor.Center };
        foreach (var face in Faces.Take(3))
            row.Add(new AvatarSelectionCellView(assets.Items.RowVisuals)).Init(face.Create(1));
        row.Find<AvatarSelectionCellView>()!.SelectedStateChanger.SetState(true);
        return row;
    }

    public static Node2D CountryList()
    {
        var view = new SelectCountryView();
        view.ScrollerFlagSelection.OnCellVisible = (cell, country) => cell.SelectedStateChanger.SetState(country.Code == "DZ");
        view.Add(new OnShown(() => view.ScrollerFlagSelection.SetData(Countries)));
        return view;
    }

    public static Node2D Flags()
    {
        var view = new SelectFlagView();
        view.ItemViewPool.SetForEach(Countries.Take(8).Index(), (it, cell) =>
            cell.Init(new(it.Index, FlagIconUtils.GetFlagSpriteForCountry(it.Item.Code!.ToLowerInvariant())!) { Selected = it.Index == 1 }));
        return view;
    }

    public static Node2D Souvenirs()
    {
        Begin();
        var view = new SelectSouvenirView { AmountText = { Text = "4/5" } };
        view.ScrollerViewPool.Configs =
            [.. WendlowManager.Cities.Select(city => city.SouvenirItemConfigs).Select(it => new SouvenirRow(it[0], it[1], it[2], it[3], it[4]))];
        view.Add(new OnShown(() => view.ScrollerViewPool.Init(default).Forget()));
        return view;
    }

    public static Node2D PlayerTab()
    {
        var items = Begin().Items;
        var view = new PlayerTabView(items.RowVisuals, items.Experience, new() { ItemConfigs = [items.Cash, items.Dice, items.StreakFreeze] });
        view.Init(Wallet.Economy);
        return view;
    }

    static ProfilePopupView FirstDay(bool own)
    {
        var assets = Begin();
        var view = new ProfilePopupView();
        view.Init(new() { Username = "Ada" }, assets.Profile.ProfileStats, localUser: own).Forget();
        return view;
    }

    static Assets Begin()
    {
        var assets = new Assets();
        var souvenirs = Journey.Begin(GameContent.Shipped.Cities[0], cash: 9000, assets).SouvenirItemConfigs;
        foreach (var souvenir in souvenirs.Take(4))
        {
            Wallet.Economy.AddItem(souvenir.Create(1));
            WendlowUserDataManager.EquipSouvenir(souvenir.TypeName);
        }
        WendlowUserDataManager.SetFavouriteSouvenir(souvenirs[1].TypeName);
        return assets;
    }

    static EditProfilePopupView Edit(bool canSetCountry)
    {
        Begin();
        var view = new EditProfilePopupView { PlayerNameInputField = { Text = "Wandering Mathilde" }, SaveButton = { Enabled = canSetCountry } };
        view.IdParamsManager.SetParameter("Param", "64f1c0ffee0ddba11ca55e77");
        view.ItemViewCarousel.Init(Faces, 0);
        view.CountryItemViewCarousel.Init(Countries, 75);
        view.NameCountry(Countries[75]);
        view.CanSetCountryStateChanger.SetState(canSetCountry);
        view.SetProfile(Faces[0], ProfileIconItemView.ProfileColors[4]);
        return view;
    }
}
