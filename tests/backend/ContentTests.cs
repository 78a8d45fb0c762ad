using Tests.Service;
using Wendlow;

namespace Tests.Backend;

/// Cities, questions and settings come from the service, and the game does without what does not come.
public class ContentTests
{
    [Fact]
    public async Task The_game_can_read_all_that_the_service_tells_about_a_city()
    {
        await using var world = await World.Start();
        using var anna = new Traveller(world).Start();
        var content = anna.Content;

        anna.Loop.Run(async () =>
        {
            var cities = await content.GetBackendLocations();
            var paris = Assert.Single(cities, it => it.Name == "Paris");
            Assert.All(cities,
                it => Assert.True(it is { Landmarks.Count: > 0, Locals.Count: 5, Jobs.Count: > 0, Souvenirs.Count: 5, EasyCategoryId: > 0 }, it.Name));
            Assert.Equal("France", (await content.GetCityConfigs()).Single(it => it.Id == paris.LocationId).CountryName);
            Assert.Contains(await content.GetBackendLocationOptions(paris.Id) ?? [], it => it.OptionKey == "city_music");
            Assert.Contains(await content.GetAllWorldmapLocationOptions() ?? [], it => it.OptionKey == "world_map_position" && it.LocationId == paris.Id);
            Assert.Empty(await content.GetLocationBackdrops(paris.Id) ?? throw new InvalidOperationException());

            var packs = await content.GetCollectablePacks();
            var cards = await content.GetCollectableCards([.. packs.Select(it => it.Id)]);
            Assert.Equal(packs.Count * 12, cards.Count);
            Assert.Equal(cards[0].Name, (await content.GetCollectableCard(cards[0].Id))?.Name);
            Assert.NotNull((await content.GetCityCard(paris.LocationId))?.CardText);

            var ids = await content.GetCategoryQuestionIds(paris.HardCategoryId);
            Assert.Equal(ids[0], (await content.GetQuestion(ids[0]))!.QuestionId);
            Assert.Equal(5, (await content.GetQuestions(paris.Landmarks![0].QuestionCategoryId, 5)).DistinctBy(it => it.QuestionId).Count());
            Assert.Equal(3, (await content.GetJobQuestions(paris.Jobs![0].QuestionJobId, 3)).Count);
            Assert.NotEqual("", (await content.GetDailyQuestion(new(2026, 1, 9))).GetAnswerText(0));
            Assert.NotEmpty(await content.GetSightIntroTexts(paris.Landmarks[0].Id) ?? []);
            Assert.NotEmpty((await content.GetLocalHelpTexts(paris.Locals![0].Id))?.SolutionTexts ?? []);
            Assert.Contains(await content.GetCountriesFiltered(), it => it.Code == WendlowUserDataManager.GetCountry().Code);
        });
    }

    [Fact]
    public async Task The_list_of_cities_is_fetched_again_only_when_it_has_changed_or_cannot_be_read()
    {
        await using var world = await World.Start();
        using var line = new Line(world);
        using var anna = new Traveller(world, line).Start();
        var file = Path.Combine(Files.Cache, "cache_location_list.dat");

        void Fetches(int first, int second)
        {
            foreach (var times in new[] { first, second })
            {
                line.Calls.Clear();
                anna.Loop.Run(async () => Assert.NotEmpty(await anna.Content.GetBackendLocations()));
                Assert.Equal(times, line.Calls.Count(it => it == "POST get_location_list_new.php"));
            }
        }

        Fetches(1, 0);
        File.WriteAllText(file, File.ReadAllText(file).Replace("{\"Index\":", "{\"Index\":1"));
        Fetches(1, 0);
        File.WriteAllText(file, File.ReadAllText(file)[..99]);
        Fetches(1, 0);
        Terms.Add("", [new("LocaleID", "2")]);
        Fetches(1, 0);
        line.Faults = call => call == "GET get_cache_index.php" ? Fault.ErrorStatus : Fault.None;
        Fetches(1, 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_answers_with_an_error_is_asked_once_more_and_no_more(bool insist)
    {
        using var server = new SmallServer("500 Broken");
        using var loop = new GameLoop();
        var content = new ContentBackend(server.Address);

        loop.Run(async () => Assert.Null(await content.SendPostRequest<int>("get_news.php", new Dictionary<string, string>(), insist)));

        Assert.Equal(2, server.Calls);
    }

    [Fact]
    public void Fields_travel_as_a_form_in_their_order()
    {
        using var server = new SmallServer("200 OK", """{"Success":false,"CODE":3,"data":null}"""u8.ToArray());
        using var loop = new GameLoop();
        var content = new ContentBackend(server.Address.TrimEnd('/')) { Token = "only encrypted questions carry it" };

        loop.Run(async () =>
        {
            var reply = await content.SendPostRequest<string>("get_code.php", new Dictionary<string, string> { ["locale_id"] = "1", ["c"] = "a b&ü-c" });
            Assert.True(reply is { Success: false, Code: 3, Data: null });
        });

        Assert.StartsWith("POST /get_code.php ", server.Asked);
        Assert.EndsWith("\r\n\r\nlocale_id=1&c=a%20b%26%c3%bc-c", server.Asked);
        Assert.Contains("\r\nRavov-V2: True\r\n", server.Asked);
        Assert.DoesNotContain("Ravov-Token", server.Asked);
    }

    [Fact]
    public async Task A_host_with_a_key_is_asked_in_secret()
    {
        await using var world = await World.Start();
        using var loop = new GameLoop();
        var push = new ContentBackend(world.Connection.PushAddress)
        {
            Key = world.Connection.ContentKey,
            Token = world.Connection.PushToken,
            Secret = world.Connection.PushSecret,
        };

        loop.Run(async () =>
            Assert.True(await push.SendPostRequest<List<string>>("get_invalid_tokens.php", new { player_id = "x" }) is { Success: true, Data.Count: 0 }));
    }
}
