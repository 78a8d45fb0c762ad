/*
 * Asks the content service for cities, questions, lists and settings and checks both the answers
 * and how the client behaves when they are late, broken or missing. Tests with a World talk to a
 * running service, and a Line between the two counts calls and makes them fail. Tests with a
 * SmallServer dictate the raw answer instead and read the raw question from Asked.
 * WendlowDataManager is tried for what the game gets, ContentBackend below it for requests and
 * repeats, and SystemMonitoring for what the player is told meanwhile.
 */
using Tests.Service;
using Wendlow;
using static Wendlow.WendlowLocales;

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
            var cities = await content.GetBackendLocations() ?? [];
            var paris = Assert.Single(cities, it => it.Name == "Paris");
            // The name of the city is passed as the message, so a failure tells which record is
            // incomplete.
            Assert.All(cities,
                it => Assert.True(it is { Landmarks.Count: > 0, Locals.Count: 5, Jobs.Count: > 0, Souvenirs.Count: 5, EasyCategoryId: > 0 }, it.Name));
            Assert.Equal("France", (await content.GetCityConfigs(English))!.Single(it => it.Id == paris.LocationId).CountryName);
            Assert.Contains(await content.GetBackendLocationOptions(paris.Id) ?? [], it => it.OptionKey == "city_music");
            Assert.Contains(await content.GetAllWorldmapLocationOptions() ?? [], it => it.OptionKey == "world_map_position" && it.LocationId == paris.Id);
            Assert.Empty(await content.GetLocationBackdrops(paris.Id) ?? throw new InvalidOperationException());

            var packs = await content.GetCollectablePacks();
            var cards = await content.GetCollectableCards([.. packs.Select(it => it.Id)]);
            // Each pack holds twelve cards, so two packs would have to give 24; a pack that is
            // short or a card that is lost breaks the sum.
            Assert.Equal(packs.Count * 12, cards.Count);
            Assert.Equal(cards[0].Name, (await content.GetCollectableCard(cards[0].Id))?.Name);
            Assert.NotNull((await content.GetCityCard(paris.LocationId))?.CardText);

            var ids = await content.GetCategoryQuestionIds(English, paris.HardCategoryId) ?? [];
            Assert.Equal(ids[0], (await content.GetQuestion(English, ids[0]))!.QuestionId);
            // Counted by distinct id, so a question that is drawn twice makes fewer than five.
            Assert.Equal(5, (await content.GetQuestions(English, paris.Landmarks![0].QuestionCategoryId, 5))!.DistinctBy(it => it.QuestionId).Count());
            Assert.Equal(3, (await content.GetJobQuestions(English, paris.Jobs![0].QuestionJobId, 3))!.Count);
            Assert.NotEqual("", (await content.GetDailyQuestion(new(2026, 1, 9)))!.GetAnswerText(0));
            Assert.NotEmpty(await content.GetSightIntroTexts(paris.Landmarks[0].Id) ?? []);
            Assert.NotEmpty((await content.GetLocalHelpTexts(paris.Locals![0].Id))?.SolutionTexts ?? []);
            Assert.Contains(await content.GetCountriesFiltered(), it => it.Code == WendlowUserDataManager.GetCountryStatic().Code);
        });
    }

    [Fact]
    public async Task The_cooks_of_three_cities_ask_different_questions()
    {
        await using var world = await World.Start();
        using var anna = new Traveller(world);

        anna.Loop.Run(async () =>
        {
            var asked = new List<long>();
            foreach (var city in new[] { 1, 2, 3 })
            {
                var cook = (await anna.Content.GetBackendLocation(city, false, false, includeJobs: true, false))!.Jobs![0];
                // A job gets its questions either from a category or from a stock of its own; a
                // category id of 0 or less means the latter.
                var questions = cook.QuestionCategoryId > 0
                    ? anna.Content.GetQuestions(English, cook.QuestionCategoryId, 13)
                    : anna.Content.GetJobQuestions(English, cook.QuestionJobId, 13);
                asked.AddRange((await questions)!.Select(it => it.QuestionId));
            }
            // Three times 13 is 39 different ids, so a single question shared by two of the
            // cities, or repeated within one, fails the test.
            Assert.Equal(3 * 13, asked.Distinct().Count());
        });
    }

    [Fact]
    public async Task A_job_repeats_a_picture_only_when_it_has_no_other()
    {
        await using var world = await World.Start();
        using var anna = new Traveller(world);

        anna.Loop.Run(async () =>
        {
            // Asking for 100 questions shows how many pictures the job has, up to that number.
            // With 8 pictures a round of 13 must show all 8, with 20 it must show 13 different
            // ones.
            foreach (var job in (await anna.Content.GetBackendLocation(1, false, false, includeJobs: true, false))!.Jobs!)
                Assert.Equal(Math.Min(13, await Pictures(job.Id, 100)), await Pictures(job.Id, 13));
        });

        async Task<int> Pictures(long job, int questions) =>
            (await anna.Content.GetJobQuestions(English, job, questions))!.DistinctBy(it => it.ImageUrl).Count();
    }

    [Fact]
    public async Task The_small_lists_of_a_city_agree_with_its_record()
    {
        await using var world = await World.Start();
        using var anna = new Traveller(world);
        var content = anna.Content;

        anna.Loop.Run(async () =>
        {
            var rome = (await content.GetBackendLocation(2, includeLandmarks: true, includeLocals: false, includeJobs: true, includeSouvenirs: true))!;
            var jobs = rome.Jobs!.ConvertAll(it => it.Id);
            // A part that was not asked for is null and not an empty list, so callers can tell the
            // two apart.
            Assert.Null(rome.Locals);
            Assert.Equal(jobs, await content.GetCityJobIds(English, 2));
            // The weights must keep the order of the jobs in the city's record, since the lists
            // are compared place by place.
            Assert.Equal(jobs, (await content.GetNewspaperJobWeights(English, 2))!.Select(it => it.JobId));
            // The categories group the jobs and so lose their order; both sides are sorted before
            // they are compared.
            Assert.Equal(jobs.Order(), (await content.GetJobCategories(English, 2)).Values.SelectMany(it => it).Select(it => it.Id).Order());
            // No job has the number 7, and 1301 is one of Paris.
            Assert.Equal([$"job_{jobs[0]}", "job_1301"], (await content.GetJobConfigsFromIds(English, [jobs[0], 7, 1301]))!.Select(it => it.FactoryTypeName));
            Assert.Contains((await content.GetCityJob(English, 2))!.JobId, jobs);
            Assert.Equal(rome.Landmarks!.Select(it => it.Name), (await content.GetSightsConfigs(English, 2))!.Select(it => it.Name));
            Assert.Equal(rome.Souvenirs!.Select(it => it.Name), (await content.GetSouvenirConfigs(English, 2))!.Select(it => it.Name));
            // A single question is drawn from the city or the job, so it can't be foretold, only
            // looked up in the matching list of ids.
            var ofCity = await content.GetCityQuestion(English, 2);
            var ofJob = await content.GetJobQuestion(English, jobs[0]);
            Assert.Contains((await content.GetCityQuestionIds(English, 2))!, it => it.QuestionId == ofCity!.QuestionId);
            Assert.Contains((await content.GetJobQuestionIds(English, jobs[0]))!, it => it.QuestionId == ofJob!.QuestionId);
            Assert.NotEmpty((await content.GetCityCards(English, 2))!);
            Assert.Contains((await content.GetAllBackendLocationOptions())!, it => it.LocationId == 3);
            Assert.Equal("Rome", Assert.Single((await content.GetBackendLocations(includedLocations: [2]))!).Name);
        });
    }

    [Fact]
    public void A_refusal_counts_only_where_something_was_to_be_done()
    {
        // A refusal that brings data all the same. Where the game only reads, the data count and
        // the first question, 7, is taken.
        using var server = new SmallServer("200 OK", """{"success":false,"code":3,"data":[{"question_id":7},{"question_id":8}]}"""u8.ToArray());
        using var loop = new GameLoop();
        var content = new WendlowDataManager(new(server.Address));
        // A LocaleID that is no number makes the daily question travel with locale_id=0 further
        // down, while the questions that name Swedish send its own 2.
        Terms.Add("", [new("LocaleID", "none")]);

        loop.Run(async () =>
        {
            Assert.Equal(7, (await content.GetWorldQuestion(12, Swedish))!.QuestionId);
            Assert.Matches(@"\nlocale_id=2&category_id=12&questions=1&seed=\d{1,6}$", server.Asked);

            // Now success is true, but the code is 3 and there are no data. The world question
            // throws, a report counts as not done, a claim brings no items and the daily question
            // is null.
            server.Answer("200 OK", """{"success":true,"code":3,"data":null}"""u8.ToArray());
            await Assert.ThrowsAsync<ServiceException>(() => content.GetWorldQuestion(12, Swedish));
            Assert.False(await content.ReportQuestion(7, "Spelling"));
            Assert.Null((await content.ClaimCode("x", _ => { })).Items);
            Assert.Null(await content.GetDailyQuestion(new(2026, 1, 9)));
            // The day is sent as two digits each for year, month and day, so 9 January 2026
            // becomes 260109.
            Assert.EndsWith("\ndate=260109&locale_id=0", server.Asked);

            server.Answer("200 OK");
            // With no body at all the world question is merely null, but the country is needed and
            // its absence throws.
            Assert.Null(await content.GetWorldQuestion(12, Swedish));
            await Assert.ThrowsAsync<ServiceException>(content.GetCountry);
        });
    }

    [Fact]
    public async Task The_list_of_cities_is_fetched_again_unless_the_kept_one_is_known_to_be_right()
    {
        await using var world = await World.Start();
        using var line = new Line(world);
        using var anna = new Traveller(world, line).Start();
        var file = WendlowDataManager.LocationCacheFilePath;

        // Reads the cities twice and checks how often each reading asked the service. 1, 0 means
        // fetched and then taken from the kept file; 1, 1 means that nothing is kept.
        void Fetches(int first, int second)
        {
            foreach (var times in new[] { first, second })
            {
                // Cleared before each reading, so that only the calls of that one reading are
                // counted.
                line.Calls.Clear();
                anna.Loop.Run(async () => Assert.NotEmpty(await anna.Content.GetBackendLocations() ?? []));
                Assert.Equal(times, line.Calls.Count(it => it == "POST get_location_list_new.php"));
            }
        }

        // The index is what tells whether the kept list is still right. The list kept under 1 is
        // no longer good once the index is 2.
        anna.Content.CacheIndex = 1;
        Fetches(1, 0);
        anna.Content.CacheIndex = 2;
        Fetches(1, 0);
        // Cutting the file to 999 bytes leaves a torn list. It must be fetched again without an
        // error, and the new file must serve the second reading.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..999]);
        Fetches(1, 0);
        File.WriteAllText(file, "not packed");
        Fetches(1, 0);
        anna.Content.ClearLocationCache();
        Fetches(1, 0);
        // The list belongs to a language too, so another LocaleID makes the kept one useless
        // although the index has not changed.
        Terms.Add("", [new("LocaleID", "2")]);
        Fetches(1, 0);
        // Without a known index nobody can say that the file is right, so both readings go to the
        // service.
        anna.Content.CacheIndex = WendlowDataManager.NoCacheIndex;
        Fetches(1, 1);
    }

    [Fact]
    public void What_the_game_can_do_without_is_asked_once_more_and_no_more()
    {
        using var server = new SmallServer("500 Broken");
        using var loop = new GameLoop();
        var content = new ContentBackend(server.Address);

        loop.Run(async () => Assert.Null(await content.SendPostRequest<int>("get_news.php")));
        loop.Run(async () => Assert.Null(await content.SendGetRequest<int>("get_cache_index.php")));

        // Two requests, one by POST and one by GET, are each tried twice, which makes 4 calls.
        Assert.Equal(4, server.Calls);
    }

    [Fact]
    public async Task What_the_game_needs_is_asked_until_it_comes_and_the_player_hears_of_it_from_the_second_failure_on()
    {
        await using var world = await World.Start();
        using var line = new Line(world);
        using var loop = new GameLoop();
        var told = new List<string>();
        SystemMonitoring.OnStatusReceived += async (_, message, _, _) => told.Add(message);
        // Calls 1 to 3 fail and the fourth gets through. The first failure is kept quiet, so the
        // player hears of the second and the third, which makes two messages.
        line.Faults = _ => line.Calls.Count <= 3 ? Fault.ErrorStatus : Fault.None;

        // With insist the request does not give up after the second try, so it ends only with an
        // answer.
        loop.Run(async () => Assert.NotNull(await new ContentBackend(line.Address + "go").SendPostRequest<object>("get_locations.php", insist: true)));

        Assert.Equal(2, told.Count);
        Assert.All(told, it => Assert.StartsWith("<b>[API-E31]</b> (NET) 503", it));
    }

    [Fact]
    public void Those_who_wait_try_on_behind_one_report_which_ends_when_the_last_has_got_through()
    {
        using var loop = new GameLoop();
        var story = new List<string>();
        SystemMonitoring.OnStatusReceived += async (_, _, _, _) =>
        {
            story.Add("shown");
            // The condition is never true, so only TroubleOver can end the wait; the report stands
            // for as long as anybody is still trying.
            await Game.Until(() => false, SystemMonitoring.TroubleOver).Quiet();
            story.Add("gone");
        };

        // Throws until the game has run for the given seconds, so each waiter is tried again and
        // again. Both fail at the beginning, yet "shown" may stand in the story only once.
        Task Wait(int seconds) => SystemMonitoring.TryWithRetry(async () => story.Add(Game.RealTime > seconds ? "through" : throw new IOException()), "", true);
        loop.Run(() => Task.WhenAll(Wait(3), Wait(6)));
        // The report ends only after the last waiter is through, so the loop takes one more step
        // to let "gone" be written.
        loop.Step();

        Assert.Equal(["shown", "through", "through", "gone"], story);
    }

    /// <summary>
    /// The first body is plain although the header calls it packed, and it is read all the same. An
    /// answer said to be encrypted that isn't, a word where a number belongs and an empty body each
    /// give null instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("\r\nContent-Encoding: gzip", """{"data":7}""", 7)]
    // Only the value "True" says that an answer is encrypted, which this one is not.
    [InlineData("\r\nMixed-Ravov: true", """{"data":7}""", 7)]
    [InlineData("\r\nmixed-ravov: True", """{"data":7}""", null)]
    [InlineData("", """{"data":"seven"}""", null)]
    [InlineData("", "", null)]
    public void An_answer_is_read_as_far_as_it_can_be(string header, string body, int? data)
    {
        using var server = new SmallServer("200 OK" + header, System.Text.Encoding.UTF8.GetBytes(body));
        using var loop = new GameLoop();

        loop.Run(async () => Assert.Equal(data, (await new ContentBackend(server.Address).SendPostRequest<int>("x.php", new { IsNoForm = true }))?.Data));

        // The request ends with the blank line after its headers, so an object marked IsNoForm
        // sends no body of its own here.
        Assert.EndsWith("\r\n\r\n", server.Asked);
    }

    [Fact]
    public void Fields_travel_as_a_form_in_their_order()
    {
        // The names are written in odd cases to show that reading them does not depend on upper
        // and lower case.
        using var server = new SmallServer("200 OK", """{"Success":false,"CODE":3,"data":null}"""u8.ToArray());
        using var loop = new GameLoop();
        // The address comes without its last slash, and the path must still begin with exactly
        // one.
        var content = new ContentBackend(server.Address.TrimEnd('/'), token: "only encrypted questions carry it");

        loop.Run(async () =>
        {
            var reply = await content.SendPostRequest<string>("get_code.php", new Dictionary<string, string> { ["locale_id"] = "1", ["c"] = "a b&ü-c" });
            Assert.True(reply is { Success: false, Code: 3, Data: null });
        });

        Assert.StartsWith("POST /get_code.php ", server.Asked);
        // Signs that mean something in a form are escaped, or the & would begin a new field. The ü
        // becomes its two UTF-8 bytes in small letters, and the hyphen stays as it is.
        Assert.EndsWith("\r\n\r\nlocale_id=1&c=a%20b%26%c3%bc-c", server.Asked);
        Assert.Contains("\r\nRavov-V2: True\r\n", server.Asked);
        // This question goes out unencrypted, so the token that the client was given must stay out
        // of the headers.
        Assert.DoesNotContain("Ravov-Token", server.Asked);
    }

    [Fact]
    public async Task A_host_with_a_key_is_asked_in_secret()
    {
        await using var world = await World.Start();
        using var loop = new GameLoop();
        // The connection of the world carries the keys, so question and answer are encrypted here.
        // An empty list with success shows that both sides could read each other, since an answer
        // that can't be read would be null.
        var push = world.Connection.Adopt().ForPush();
        var question = new PushNotificationInvalidTokensRequest { PlayerID = "x" };

        loop.Run(async () =>
            Assert.True(await push.SendPostRequest<List<string>>("get_invalid_tokens.php", question) is { Success: true, Data.Count: 0 }));
    }
}
