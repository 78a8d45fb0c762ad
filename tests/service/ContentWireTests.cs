/*
 * Checks over HTTP how the service answers requests for content and those to the feedback, push,
 * newsletter and analytics hosts. All tests but the one on countries start a world of their own,
 * so no log, pile of cards or count of reports passes from one to the next. Ask posts a plain form
 * and returns status and body; AskEncrypted does the same with an encrypted body and the push
 * headers. Most expectations are compared as raw text, so the order of JSON members and the
 * absence of spaces count too.
 */
using System.Globalization;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Wendlow.Content;

namespace Tests.Service;

/// What games ask beside the player data: cities, questions, settings, pictures and the small hosts.
public class ContentWireTests
{
    /// Endpoint, form, and a part of the answer. A list may be empty, but is never missing.
    /// An id names the city, the kind and the thing: 1301 is the first job of city 1.
    public static TheoryData<string, string, string> Requests => new()
    {
        { "get_cache_index.php", "", "" },
        { "get_country.php", "", "\"code\":" },
        { "get_countries.php", "", "{\"code\":\"US\",\"name\":\"United States\"}" },
        { "get_remote_config.php", "", "{\"config_key\":\"PurchaseCityEnabled\",\"config_value\":\"0\"}" },
        { "get_remote_config.php", "", "{\"config_key\":\"CashScaleDev\",\"config_value\":\"[3," },
        { "get_locations.php", "locale_id=1", "\"country_name\":\"France\"" },
        { "get_location_list_new.php", "locale_id=1&include_locals=1&include_jobs=0", "\"locals\":[{\"id\":1201," },
        { "get_location_options.php", "location_id=2", "\"option_key\":\"world_map_position\",\"option_type\":\"TEXT\",\"option_value\":\"0.21,0,0.7\"}" },
        { "get_location_options.php", "location_id=2", "/looks/rome/cloth.png\"" },
        { "get_location_options.php", "location_id=99", "[]" },
        { "get_location_backdrops.php", "location_id=1", "[]" },
        { "get_worldmap_options.php", "", "\"option_key\":\"accent_color\"" },
        { "get_collectable_packs.php", "locale_id=1", "\"wdlo_location_id\":1" },
        { "get_collectable_cards_new.php", "pack_ids=2500%2c9", "\"collectable_pack_id\":2500" },
        { "get_category_question_ids.php", "category_id=1601", "1601001" },
        { "get_category_question_ids.php", "category_id=7", "[]" },
        { "get_question.php", "question_id=1601001", "\"question_id\":1601001" },
        { "get_category_questions.php", "category_id=7&questions=1&seed=777", "question_id" },
        { "get_job_questions.php", "job_id=1301&questions=3&seed=5", "question_id" },
        { "get_daily_question.php", "date=250201&locale_id=1", "question_id" },
        { "get_city_card.php", "location_id=1", "reward_type" },
        { "get_landmark_intro_texts.php", "landmark_id=1101", "[\"" },
        { "get_landmark_intro_texts.php", "landmark_id=5", "[]" },
        { "get_local_info_solution.php", "local_id=1201", "\"solution_texts\":[\"" },
        { "get_souvenir.php", "souvenir_id=1401", "\"souvenir_type\":1" },
        { "get_souvenir.php", "souvenir_id=9999407", "\"souvenir_type\":4" },
        { "get_milestones.php", "locale_id=1", "\"rewards\":[{\"ItemTypeName\":" },
        { "get_special_destinations.php", "locale_id=1&dev=0", "\"souvenirs\":[{\"id\":9999401," },
        { "get_special_destinations.php", "", "/soil.png\"" },
        { "get_city_jobs.php", "location_id=99", "[]" },
        { "report_question.php", "l=1&q=5&r=Spelling&uid=x", "true" },
    };

    /// <summary>
    /// The region decides where the culture has one, as FI in "sv-FI". A bare "de" still gives DE,
    /// while "eo" and the invariant culture, whose name is empty, fall back to US.
    /// </summary>
    [Theory]
    [InlineData("sv-FI", "FI")]
    [InlineData("de", "DE")]
    [InlineData("eo", "US")]
    [InlineData("", "US")]
    public void A_player_comes_from_the_country_of_her_system(string system, string country) =>
        Assert.Equal(country, Wendlow.Server.ContentApi.CountryOf(CultureInfo.GetCultureInfo(system), GameContent.Shipped).Code);

    /// <summary>
    /// Each row of Requests runs as a test with its own world, so a failure names the endpoint and
    /// its form.
    /// </summary>
    [Theory]
    [MemberData(nameof(Requests))]
    public async Task Answers_what_a_game_asks(string endpoint, string form, string part)
    {
        await using var world = await World.Start();
        var (_, body) = await Ask(world, "go/" + endpoint, form);
        Assert.StartsWith("{\"success\":true,\"code\":0,\"data\":", body);
        // An empty part is contained in every text, so such a row checks only the frame of the
        // reply and the absence of null.
        Assert.Contains(part, body);
        // A number that is null spoils the whole reply for its reader.
        Assert.DoesNotContain("null", body);
    }

    /// <summary>
    /// Whole bodies are compared, so the same seed must give the same questions in the same order,
    /// and another seed a different reply.
    /// </summary>
    [Fact]
    public async Task A_seed_draws_the_same_questions_again()
    {
        await using var world = await World.Start();
        async Task<string> Draw(int seed) => (await Ask(world, "go/get_category_questions.php", $"category_id=1602&questions=10&seed={seed}")).Body;
        var ids = JsonNode.Parse(await Draw(1))!["data"]!.AsArray().Select(it => (long)it!["question_id"]!).ToArray();
        // Ten were asked for and ten different ids must come, so no question stands twice in one
        // draw.
        Assert.Equal(10, ids.Distinct().Count());
        Assert.Equal(await Draw(1), await Draw(1));
        Assert.NotEqual(await Draw(1), await Draw(2));
    }

    [Fact]
    public async Task A_chance_card_comes_again_only_after_all_others_of_its_city()
    {
        await using var world = await World.Start();
        async Task<string> Cards(string endpoint) => (await Ask(world, endpoint, "location_id=1")).Body;
        // The full list tells how many draws empty the pile, so the test holds for whatever number
        // of cards the city has.
        var pile = JsonNode.Parse(await Cards("go/get_city_cards.php"))!["data"]!.AsArray();
        var drawn = new HashSet<string>();
        // Add returns false for a body already seen, so the loop fails at the first card that
        // comes too early. With a pile of three, draws one to three must differ and the fourth
        // must repeat one of them.
        foreach (var _ in pile)
            Assert.True(drawn.Add(await Cards("go/get_city_card.php")));
        Assert.Contains(await Cards("go/get_city_card.php"), drawn);
    }

    [Theory]
    [InlineData("go/get_city_mayor.php", 1)]
    [InlineData("go/get_question.php", 5)]
    [InlineData("feedback/send-feedback.php", 2)]
    [InlineData("creators/a/b/validate_code.php", 1)]
    [InlineData("", 1)]
    [InlineData("push/send.php", 3)]
    [InlineData("newsletter/is_confirmed.php", 2)]
    public async Task Refuses_without_an_error_status(string path, int code)
    {
        await using var world = await World.Start();
        // The form has a broken escape, a pair without a name and empty pairs. Even so the status
        // stays 200, and the refusal shows only in the body's code.
        Assert.Equal((HttpStatusCode.OK, $$"""{"success":false,"code":{{code}},"data":null}"""), await Ask(world, path, "question_id=%zz&=&&"));
        // A refused call leaves exactly one line in the log, no more and no less.
        Assert.Single(world.Log);
    }

    /// The list forgets its oldest rows, so nobody may fill it alone.
    [Fact]
    public async Task One_address_leaves_room_for_the_questions_that_others_report()
    {
        await using var world = await World.Start();
        async Task<string> Report() => (await Ask(world, "go/report_question.php", "l=1&q=5&r=Spelling&uid=x")).Body;
        // Reports 1 to 1000 are taken although they are all equal, and the next one is refused.
        // Equal reports therefore count towards the limit like different ones.
        for (var i = 0; i < 1000; i++)
            Assert.StartsWith("{\"success\":true", await Report());
        Assert.StartsWith("{\"success\":false", await Report());
        Assert.EndsWith("from one address", world.Log[^1]);
    }

    [Fact]
    public async Task A_web_page_learns_nothing()
    {
        await using var world = await World.Start();
        // A plain GET without the header that Ask adds. GetStringAsync throws on an error status,
        // so this line also checks that the refusal comes with a success status.
        var body = await world.Http.GetStringAsync(world.Connection.ContentAddress + "get_cache_index.php");
        Assert.Equal("""{"success":false,"code":4,"data":null}""", body);
    }

    [Fact]
    public async Task Pictures_lie_where_the_cities_say()
    {
        await using var world = await World.Start();
        // The flags ask for all the parts of a city at once, so that their pictures are in the
        // reply too.
        const string All = "include_landmarks=1&include_locals=1&include_souvenirs=1&include_jobs=1&include_options=1";
        var (_, body) = await Ask(world, "go/get_location_list_new.php", All);
        // Pictures are found by their ending and not by member name, so a new member with a
        // picture is checked without a change here. Distinct keeps a shared picture from being
        // loaded twice.
        var pictures = JsonNode.Parse(body)!["data"]!.AsArray().SelectMany(city => Texts(city!)).Where(it => it.EndsWith(".png")).Distinct().ToArray();
        Assert.NotEmpty(pictures);
        // The first four bytes of a PNG file are 0x89 and the letters PNG. A missing picture fails
        // earlier, as GetByteArrayAsync throws on an error status.
        foreach (var picture in pictures)
            Assert.Equal([0x89, .. "PNG"u8], (await world.Http.GetByteArrayAsync(picture))[..4]);
        // A 0 put before the rest of the path names a picture that does not exist. It must give
        // 404, or the loop above would prove little.
        Assert.Equal(HttpStatusCode.NotFound, (await world.Http.GetAsync(pictures[0].Replace("/media/", "/media/0"))).StatusCode);

        // Walks objects and arrays down to the single values and returns each as text, numbers
        // included. A null value would throw here and fail the test.
        static IEnumerable<string> Texts(JsonNode node) => node switch
        {
            JsonObject members => members.SelectMany(it => Texts(it.Value!)),
            JsonArray items => items.SelectMany(it => Texts(it!)),
            _ => [node.ToString()],
        };
    }

    [Fact]
    public async Task Encrypted_hosts_answer_the_start()
    {
        // The requests are encrypted but the replies are compared as they come, because these
        // hosts answer in plain JSON.
        await using var world = await World.Start();
        var tokens = await AskEncrypted(world, "push/get_invalid_tokens.php", """{"player_id":"x"}""");
        var newsletter = await AskEncrypted(world, "newsletter/is_confirmed.php", """{"i":"x","game":"WDLO"}""");
        Assert.Equal("""{"success":true,"code":0,"data":[]}""", tokens);
        Assert.Equal("""{"success":true,"code":3,"data":{"Confirmed":false,"Claimed":false}}""", newsletter);
    }

    [Fact]
    public async Task Analytics_takes_only_signed_forms()
    {
        await using var world = await World.Start();
        var signature = Sign("00c0ffee");
        // Pins the signature to a known value, so that a change in Sign or in the secret is
        // noticed before the service is asked.
        Assert.Equal("6ae900c8f356fe3242b785895b3afb000369730b", signature);
        Assert.Equal("""{"success":true}""", (await Ask(world, "analytics/log_event.php?auth=" + signature, "token=00c0ffee")).Body);
        // The signature covers the token alone, so the added event_name makes it wrong and the
        // form is refused with code 3.
        Assert.Equal("""{"success":false,"code":3}""", (await Ask(world, "analytics/log_event.php?auth=" + signature, "token=00c0ffee&event_name=x")).Body);
        Assert.Contains("\"payer_group\":0", (await Ask(world, "analytics/get-purchaser-state.php?auth=" + signature, "token=00c0ffee")).Body);
        // The record keeps the endpoint in a field that is also called "event".
        Assert.Equal("""{"success":true}""", (await Ask(world, "analytics/log_event.php?auth=" + Sign("x00c0ffee"), "event=x&token=00c0ffee")).Body);

        // Only the values are signed, joined without names or separators and with the secret on
        // both sides: event=x and token=00c0ffee give "x00c0ffee".
        static string Sign(string values) =>
            Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(World.AnalyticsSecret + values + World.AnalyticsSecret)));
    }

    /// <summary>
    /// Does not check the status itself but hands it back, so that tests of refusals can compare it
    /// together with the body.
    /// </summary>
    static async Task<(HttpStatusCode Status, string Body)> Ask(World world, string path, string form)
    {
        var request = new HttpRequestMessage(HttpMethod.Post, world.Connection.Address + path)
        {
            Content = new StringContent(form, Encoding.UTF8, "application/x-www-form-urlencoded"),
        };
        request.Headers.Add("Ravov-V2", "True");
        using var response = await world.Http.SendAsync(request);
        return (response.StatusCode, await response.Content.ReadAsStringAsync());
    }

    internal static async Task<string> AskEncrypted(World world, string path, string json)
    {
        // The vector must be the one that closes the body, since the payload-session header brings
        // it to the service for decryption.
        var vector = RandomNumberGenerator.GetBytes(16);
        var body = new Envelope(world.Connection).Close(Encoding.UTF8.GetBytes(json), vector);
        // Base64 can contain plus, slash and equals signs, so the body is percent-escaped before
        // it is sent.
        var request = new HttpRequestMessage(HttpMethod.Post, world.Connection.Address + path) { Content = new StringContent(Uri.EscapeDataString(body)) };
        request.Headers.Add("Ravov-V2", "True");
        request.Headers.Add("payload-session", Convert.ToBase64String(vector));
        request.Headers.Add("Ravov-Token", Envelope.Base64(world.Connection.PushToken));
        request.Headers.Add("Ravov-Secret", Envelope.Base64(world.Connection.PushSecret));
        using var response = await world.Http.SendAsync(request);
        return await response.Content.ReadAsStringAsync();
    }
}
