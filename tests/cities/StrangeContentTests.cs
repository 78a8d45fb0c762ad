/*
 * Starts the game on content that was edited on its way: Rewrite changes the files in the served
 * folder, and MoreArt supplies pictures and sounds under names that the archive lacks. The first
 * test plays through a renamed city into one with a new name and id. The second puts odd values
 * into the saved path and checks where the game begins.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;
using Wendlow.Content;

namespace Tests.Cities;

/// The whole game, with a service that tells of other cities than those that shipped.
public sealed class StrangeContentTests() : WholeGame(Served.With(Rewrite), MoreArt)
{
    /// The game has other files under these names, so it has to fetch them.
    static Dictionary<string, byte[]> MoreArt => new()
    {
        ["art/pantheon.png"] = Archive.Read("art/colosseum.png")!,
        ["sounds/city-tarantella.wav"] = Archive.Read("sounds/city-waltz.wav")!,
    };

    [Fact]
    public void A_city_under_another_name_and_one_that_never_shipped_can_be_played()
    {
        BeginAtHome();
        var lutetia = WendlowUserDataManager.GetCurrentCityConfig();
        // The look is found by the city's name, so it survives only because Rewrite changes the
        // name in both files.
        Assert.Equal(("Lutetia", "paris"), (lutetia.CityName, SurroundingsView.LookOf(lutetia, GameContent.Shipped.Looks).Name));
        Assert.Equal(2, lutetia.MusicClips.Count);
        Assert.NotNull(lutetia.AmbienceLoopClip);
        // Remembered before the trip, to check that the picture has left the cache afterwards.
        var flag = lutetia.FlagImageURL;

        Wallet.Economy.AddItem("TravelTicket".GetEconomyItem(1));
        Player.Tap(Scene.First<HomeTabView>()!.WorldButton);
        Player.WaitFor("Roll");
        // The second city on the road has the id 77, so an id cannot be taken for a place in the
        // list.
        Assert.Equal(("Atlantis", 77), (WendlowUserDataManager.GetCurrentCityConfig().CityName, WendlowUserDataManager.CurrentCityId));
        Assert.Null(WendlowManager.StoredImageCache.GetSprite(flag));

        var atlantis = WendlowUserDataManager.GetCurrentCityConfig();
        var temple = atlantis.SightItems[0].Visuals;
        // The archive has nothing behind these addresses, so the picture and the music below must
        // have been fetched.
        Assert.All([temple.ImageURL, atlantis.MusicList.Single()], address => Assert.Null(Archive.Behind(address)));
        Assert.True(temple.Icon is { Alive: true } && temple.Icon == WendlowManager.StoredImageCache.GetSprite(temple.ImageURL));
        Assert.Single(atlantis.MusicClips);

        Roll(4);
        AnswerRight();
        Loop.StepUntil(() => Owned("cityKnowledge_77") > 0);
    }

    /// <summary>
    /// Pairs of what is stored and what is used: a valid step stays, text that is no number becomes
    /// the first city, and a step past the end becomes the last one.
    /// </summary>
    public static TheoryData<string, string> Paths =>
        new() { { "1", "1" }, { "nowhere", "0" }, { "999", $"{GameContent.Shipped.Cities.Count - 1}" } };

    [Theory]
    [MemberData(nameof(Paths))]
    public void The_path_begins_at_a_city_that_exists_and_is_remembered(string stored, string taken)
    {
        ExpectError("Resetting user to last available city");
        BeginAtHome();
        WendlowManager.UserDataManager.SetData(stored, "progression");
        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.Equal(taken, WendlowManager.Progression.PathAsString());
        // Only a corrected path counts as a change to the saved document. The valid one must be
        // left as it was.
        if (taken != stored)
            AssertChanged("Currencies.progression", stored, taken);

        // Move takes a distance, so this lands on step 2 from any start: from 0 by 2, from 1 by 1,
        // and from the last city backwards.
        WendlowManager.Progression.Move(2 - int.Parse(taken));
        Assert.Equal("2", WendlowManager.UserDataManager.GetData<string>("progression"));
    }

    static void Rewrite(string folder)
    {
        Swap("cities/01-paris.json", "\"name\": \"Paris\"", "\"name\": \"Lutetia\"");
        Swap("looks.json", "[\"Paris\"]", "[\"Lutetia\"]");
        Swap("cities/02-rome.json", "\"name\": \"Rome\"", "\"name\": \"Atlantis\"");
        Swap("cities/02-rome.json", "\"id\": 2,", "\"id\": 77,");
        Swap("looks.json", "\"rome\", \"cities\": [\"Rome\"]", "\"sunken\", \"cities\": [\"Atlantis\"]");
        // Replaces the whole list by a single card, so that chance can bring nothing but 1 cash.
        File.WriteAllText(Path.Combine(folder, "chance.json"), """[{ "text": "A coin in the sand.", "reward": { "ItemTypeName": "Cash", "Amount": 1 } }]""");

        // Reads the file afresh each time, so several swaps in one file add up. If the old text is
        // not found the file stays unchanged without any complaint, and only the tests'
        // expectations would show it.
        void Swap(string file, string old, string text) =>
            File.WriteAllText(Path.Combine(folder, file), File.ReadAllText(Path.Combine(folder, file)).Replace(old, text));
    }
}
