/*
 * Covers the profile, its editor and the pickers that open from there, from the figures shown to
 * what is stored. The tests prepare the player's document or wallet, open the page through
 * ProfileGame, press what a player would press and then read the page or the document. Press waits
 * until outside work has ended, so a check can follow at once. Leaving the editor stores valid
 * changes as the save button does, but a new country is stored only after she has agreed.
 */
using Newtonsoft.Json.Linq;
using Tallymar;
using Tests.Backend;
using Wendlow;
using Line = Tests.Backend.Line;

namespace Tests.Profile;

public sealed class ProfileTests : ProfileGame
{
    [Fact]
    public void The_numbers_are_read_from_the_stored_pages()
    {
        BeginAtHome();
        var cities = WendlowManager.Cities.Count;
        var user = new WendlowProfileUserData
        {
            CityQuestionsAnswered = 3,
            TrailmoorLeagueLevel = 2,
            Currencies = JObject.Parse("""
                {
                  "currencies": { "Items": [{ "_typeName": "QuestionCorrects1", "_amount": 1 }, { "_typeName": "QuestionCorrectsWorld", "_amount": 1 }] },
                  "city_souvenirs": { "Items": [{ "_typeName": "a", "_amount": 2 }, { "_typeName": "b", "_amount": 1 }, { "_amount": 9 }] },
                  "collectables": ["3", 3, "x", 4]
                }
                """),
        };

        // Both entries count as right answers, and 2 of 3 are 66.67 percent: the fraction is cut
        // off, not rounded.
        Assert.Equal("66% of 3", new QuestionsCorrectStats().GetAmount(user));
        // Who has answered nothing yet is shown one question.
        Assert.Equal("0% of 1", new QuestionsCorrectStats().GetAmount(new()));
        // 2 of a and 1 of b make 3; the entry with 9 has no type name and is left out.
        Assert.Equal($"3/{cities * 5}", new TotalSouvenirsStats(HomeScreen).GetAmount(user));
        // The four collectables give only 2 cards: 3 occurs twice and x is no number.
        Assert.Equal($"2/{cities * 12}", new TotalCardCollectedStats(HomeScreen).GetAmount(user));
        Assert.Equal("Stone", new TrailmoorLeagueStats().GetAmount(user));
        // One of the two was a duel.
        (user.CityQuestionsAnswered, user.RivalQuestionsAnswered) = (3, 1);
        Assert.Equal("50% of 4", new QuestionsCorrectStats().GetAmount(user));
        (user.CityQuestionsAnswered, user.RivalQuestionsAnswered) = (1, 0);
        // 2 right answers to 1 question would be 200 percent; the share stops at 100.
        Assert.Equal("100% of 1", new QuestionsCorrectStats().GetAmount(user));
        user.CityQuestionsAnswered = 100;
        user.Currencies["currencies"]!["Items"]![0]!["_amount"] = 52;
        // 52 and the 1 of the other entry make 53, which must come out whole although fractions
        // are cut off.
        Assert.Equal("53% of 100", new QuestionsCorrectStats().GetAmount(user));
    }

    [Fact]
    public void Her_own_profile_knows_what_she_has_just_found()
    {
        BeginAtHome();
        ClaimLevels();
        var city = WendlowManager.Cities[0];
        // The item goes into the wallet only and the test does not save it, yet her own page must
        // count it.
        Wallet.Economy.AddItem(city.SouvenirItemConfigs[1].Create(1));
        Wallet.Economy.AddItem("QuestionCorrects0".GetEconomyItem(1)!);
        Document.CityQuestionsAnswered = 2;
        Document.UserProfileData.EquippedSouvenirs = ["unknown", "", city.SouvenirItemConfigs[1].TypeName];
        Document.UserProfileData.FavouriteSouvenir = city.SouvenirItemConfigs[1].TypeName.ToUpperInvariant();
        Document.CurrentCityId = 0;
        OpenProfile();

        Assert.True(Player.Sees("50% of 2"));
        Assert.True(Player.Sees($"1/{WendlowManager.Cities.Count * 5}"));
        Assert.NotNull(Player.Read(text => text.Contains($"{city.CityName}, {city.CountryName}")));
        // Of the three equipped names only the one at index 2 is known, so only that slot is
        // filled. The last slot holds the favourite, which is found although its name is written
        // in capitals.
        Assert.Equal([false, false, true, false, false, true], Profile.SouvenirItemViews.Select(slot => slot.Shown));
        Assert.False(Profile.TeamButton.Shown);
    }

    [Fact]
    public void A_player_without_city_team_or_pages_is_shown_and_an_unknown_one_is_not()
    {
        BeginAtHome();
        const string Stranger = "64f1c0ffee0ddba11ca55e77";
        var screen = Assets.Profile.ProfileScreen;
        // Loop.Run returns once the push has ended, so a page that is not shown by now was refused
        // and is not merely late.
        Loop.Run(() => Stack.Push(screen, Stranger));
        Assert.False(Profile.Shown);

        WaitFor(world => Task.FromResult(world.Documents.Together(() =>
        {
            world.Documents.Put("player", Stranger, new() { ["_id"] = Stranger, ["Username"] = "<b>Nobody" });
            return true;
        })));
        Stack.Push(screen, Stranger).Forget();
        // The tag is part of the name and appears as plain text.
        Player.WaitFor("<b>Nobody");
        Assert.True(Player.Sees("0% of 1"));
        Assert.False(Profile.EditProfileButton.Shown);
    }

    [Fact]
    public void Escape_leads_back_screen_by_screen_and_keeps_her_changes()
    {
        BeginAtHome();
        Document.UserProfileData.ProfileColorIndex = 0;
        Document.UserProfileData.ProfileAvatarIndex = 0;
        OpenEditor();
        Write(Editor.PlayerNameInputField, " Ada ");
        // One step back from 0 goes round to the end, for the colour here and for the face below.
        Press(Editor.ColorPreviousAvatarButton);
        Press(Editor.AvatarPreviousAvatarButton);
        Press(Editor.CountrySelectionButton);
        // Both buttons are looked up while the editor still lies over the profile. The first
        // Escape closes the list of countries and the second the editor. Asking what lies at the
        // centre of the button shows that nothing covers it any more.
        foreach (var next in new Node2D[] { Editor.SaveButton, Profile.EditProfileButton })
        {
            Player.Strike(Key.Escape);
            Settle();
            Assert.NotNull(Loop.Interface.At(next.Box.Center)?.IsWithin(next));
        }
        Player.Strike(Key.Escape);
        Settle();

        Assert.Same(HomeScreen, Top);
        Assert.True(Player.Sees("Roll"));
        Assert.Equal("Ada", Document.Username);
        Assert.Equal(ProfileIconItemView.ProfileColors.Count - 1, Document.UserProfileData.ProfileColorIndex);
        // The last of the four faces that are free.
        Assert.Equal(3, Document.UserProfileData.ProfileAvatarIndex);
    }

    [Fact]
    public void Two_letters_are_no_name_however_she_leaves_the_field()
    {
        BeginAtHome();
        var name = Document.Username;
        OpenEditor();
        // The space is cut off before the length is checked, so three typed characters are still
        // only two letters.
        Write(Editor.PlayerNameInputField, "Al ");
        Player.Strike(Key.Enter);
        Assert.Contains(Editor.FindAll<Label>(), label => label.Text == Terms.Get("InvalidName"));
        Assert.Equal(name, Editor.PlayerNameInputField.Text);

        Write(Editor.PlayerNameInputField, "Al");
        Press(Editor.SaveButton);
        Assert.Equal(name, Document.Username);

        Write(Editor.PlayerNameInputField, "Al");
        // Going home takes the editor away without its own buttons, and the short name must not be
        // stored on that way either.
        Stack.GoHome();
        Settle();
        Assert.Equal(name, Document.Username);
    }

    [Fact]
    public void The_country_changes_once_and_only_when_she_agrees()
    {
        BeginAtHome();
        Document.CountryCode = "XX";
        OpenEditor();
        Press(Editor.CountrySelectionButton);
        Player.PickCountry(Loop, "NO");
        Assert.EndsWith("Norway", Editor.CountryName.Text);
        Press(Editor.SaveButton);
        // The save button asks before it stores a country. Cancel leaves the code and its mark
        // untouched, so she can still choose.
        Choose("Cancel");
        Assert.Equal(("XX", false), (Document.CountryCode, Document.CountryCodeSet));

        Write(Editor.CountrySearchField, "sw");
        // The step back ends on Switzerland, another name that begins with sw.
        Press(Editor.CountryPreviousButton);
        Press(Editor.SaveButton);
        Choose("Yes");
        Assert.Equal(("CH", "Switzerland", true), (Document.CountryCode, Document.CountryName, Document.CountryCodeSet));

        Press(Editor.CloseButton);
        Press(Profile.EditProfileButton);
        // CountryCodeSet is true by now, so the editor opened anew no longer offers the choice,
        // and nothing has changed that could be saved.
        Assert.False(Editor.SaveButton.Enabled);
        Assert.False(Editor.CountrySelectionButton.Usable);
    }

    /// <summary>
    /// Both answers lead back to the profile, but only Yes stores the picked NO.
    /// </summary>
    [Theory]
    [InlineData("Yes", "NO")]
    [InlineData("Cancel", "XX")]
    public void A_country_that_she_has_not_saved_is_asked_about_when_she_leaves(string answer, string country)
    {
        BeginAtHome();
        Document.CountryCode = "XX";
        OpenEditor();
        Press(Editor.CountrySelectionButton);
        Player.PickCountry(Loop, "NO");
        Player.Strike(Key.Escape);
        Settle();
        Choose(answer);
        Assert.Equal(country, Document.CountryCode);
        Assert.True(Profile.EditProfileButton.Shown);
    }

    [Fact]
    public void Without_the_list_of_countries_she_can_still_change_her_name()
    {
        ExpectError("get_countries.php");
        BeginAtHome();
        Line line = null!;
        // The line loses the call for the countries and lets the others through, so the game can
        // start and save as usual.
        WaitFor(world => Task.FromResult(line = new(world) { Faults = call => call.EndsWith("get_countries.php") ? Fault.CallIsLost : Fault.None }));
        // Keeps the line open to the end of the test, as the game talks through it, and closes it
        // then.
        using var _ = line;
        SaveAndBegin(async () => await Connect() with { Address = line.Address });
        Loop.Step();
        Player.WaitFor("Roll");
        OpenEditor();
        Write(Editor.PlayerNameInputField, "Mathilde");
        // Without a list there is nothing to pick, and this press must not keep her from saving.
        Press(Editor.CountrySelectionButton);
        Press(Editor.SaveButton);
        Assert.Equal("Mathilde", WendlowUserDataManager.UserName);
    }

    [Fact]
    public void A_country_is_found_by_its_name_in_her_language()
    {
        BeginAtHome();
        OpenEditor();
        // The language changes only once the editor is open, because the way there waits for an
        // English text in the menu.
        Terms.Use("de");
        Write(Editor.CountrySearchField, "deut");
        Assert.EndsWith("Deutschland", Editor.CountryName.Text);
    }

    [Fact]
    public void A_face_that_she_does_not_have_is_hers_only_when_she_has_paid()
    {
        BeginAtHome();
        SetBalance(Items.Cash, 1500);
        OpenEditor();
        Press(Editor.AvatarSelectionButton);
        var picker = Scene.First<SelectAvatarView>()!;
        var locked = picker.AvatarViewPool.GetItemViews()[5];
        Press(locked);
        // Closing the offer neither buys the face nor selects it.
        Press(Scene.First<AvatarOfferView>()!.CloseButton!);
        Assert.False(locked.SelectedStateChanger.CurrentState);

        Press(locked);
        Press(Scene.First<AvatarShopItem>()!.PurchaseButton!);
        Player.Wait(2);
        Player.Tap(Vector2.Zero);
        Player.Wait(3);
        Assert.Same(locked, Assert.Single(picker.AvatarViewPool.GetItemViews(), cell => cell.SelectedStateChanger.CurrentState));
        Press(picker.CloseButton);
        Press(Editor.CloseButton);
        // The face has cost 1500 - 500 = 1000, and closing the editor was enough to store it.
        Assert.Equal((500, 5), (Owned("Cash"), Document.UserProfileData.ProfileAvatarIndex));
    }

    [Fact]
    public void A_face_that_is_on_sale_in_the_shop_costs_the_same_in_the_picker()
    {
        BeginAtHome();
        Player.Tap("Shop");
        Settle();
        Choose("Today");
        var sold = Scene.All<OfferwallSectionProductItemView>().Select(entry => entry.GetItem())
            .First(entry => entry.Goods.TypeName.GetItemFactory() is Cosmetic);
        Player.Strike(Key.Escape);
        // She has exactly the price from the shop, so a higher one could not be paid and a lower
        // one would leave cash over.
        SetBalance(Items.Cash, sold.Price.Amount);
        OpenEditor();
        Press(Editor.AvatarSelectionButton);
        Press(Scene.First<SelectAvatarView>()!.AvatarViewPool.GetItemViews().First(cell => cell.TypeName == sold.Goods.TypeName));
        Press(Scene.First<AvatarShopItem>()!.PurchaseButton!);
        Assert.Equal((0, 1), (Owned("Cash"), Owned(sold.Goods.TypeName)));
    }

    [Fact]
    public void Cities_with_a_souvenir_on_show_come_first_and_the_count_follows_her_choice()
    {
        BeginAtHome();
        ClaimLevels();
        var cities = WendlowManager.Cities;
        foreach (var city in (int[])[0, 2, 3])
            Wallet.Economy.AddItem(cities[city].SouvenirItemConfigs[0].Create(1));
        WendlowUserDataManager.EquipSouvenir(cities[3].SouvenirItemConfigs[0].TypeName);
        OpenProfile();
        PressPlus(Profile);
        PressPlus(Editor);
        var picker = Scene.First<SelectSouvenirView>()!;
        // City 3 has a souvenir on show and comes first. Cities 2 and 0 have one that is not
        // shown, the later city before the earlier, and 1 and 4 have none.
        Assert.Equal([cities[3], cities[2], cities[0], cities[1], cities[4]], picker.ScrollerViewPool.Configs.Take(5).Select(row => row.Item1!.CityConfig));
        Assert.Equal("1/5", picker.AmountText.Text);

        Press(picker.SouvenirItems.First(item => item.Config == cities[2].SouvenirItemConfigs[0]));
        var details = Scene.First<SouvenirInfoView>()!;
        // While the details are open, the picker beneath them cannot be closed.
        Assert.False(picker.CloseButton.Active);
        Press(details.EquipButton);
        Press(details.Button);
        Assert.Equal("2/5", picker.AmountText.Text);

        Choose("Far places");
        // The far places have a list of their own, but their souvenirs open the same kind of
        // details.
        Press(picker.StarDestinationScrollerViewPool.CellViews.First().SouvenirItemView);
        Assert.IsType<SouvenirInfoViewController>(Top);

        // The plus stands behind the souvenirs that she shows already.
        void PressPlus(Node2D page) => Press(page.Find<Showcase>()!.FindAll<Button>(hidden: false).Last());
    }
}
