/*
 * Tests how a country code becomes an emoji or a name, and how the carousel of countries turns.
 * The carousel has five cells with the chosen country in the middle one. The tests read its state
 * from the pictures in the cells or from the turns it announces.
 */
using Wendlow;

namespace Tests.Profile;

public sealed class CountryTests
{
    /// <summary>
    /// Letters become regional indicators, counted from U+1F1E6 for A: S is 18 further on, U+1F1F8.
    /// Small letters are accepted, but a trailing space is not cut off.
    /// </summary>
    [Theory]
    [InlineData("se", "\U0001F1F8\U0001F1EA")]
    [InlineData("ZW", "\U0001F1FF\U0001F1FC")]
    [InlineData("se ", "")]
    // Often used for Kosovo, but never assigned.
    [InlineData("XK", "")]
    [InlineData(null, "")]
    public void Only_an_assigned_code_becomes_a_flag_in_a_text(string? code, string flag) => Assert.Equal(flag, CountryUtils.GetCountryEmoji(code));

    [Theory]
    [InlineData("en", "EH", "Served")]
    [InlineData("de", "EH", "Westsahara")]
    [InlineData("de", "WW", "Served")]
    [InlineData("de", "", "Served")]
    [InlineData("de", null, "Served")]
    public void A_country_is_named_in_the_players_language_if_the_system_knows_it(string language, string? code, string name)
    {
        using var loop = new GameLoop();
        Terms.Use(language);
        Assert.Equal(name, new CountryData { Code = code, Name = "Served" }.DisplayName);
    }

    [Fact]
    public void A_carousel_goes_round_a_list_that_is_shorter_than_itself()
    {
        using var loop = new GameLoop();
        var carousel = Scene.Current.Add(new CountryItemViewCarousel());
        string Shown() => string.Join(' ', carousel.ItemViewPool.GetItemViews().Select(cell => cell.Find<Image>()!.Picture!.Name[^2..]));

        carousel.Init([new() { Code = "SE" }, new() { Code = "FR" }, new() { Code = "IT" }], 0);
        // Cell i shows country (chosen + i - 2) modulo 3, so with 0 chosen the first cell shows
        // number 1, FR.
        Assert.Equal("fr it se fr it", Shown());
        // This goes one back, from 0 round to 2, and puts IT in the middle.
        carousel.Pagination(0);
        Assert.Equal("se fr it se fr", Shown());
        carousel.NextItem();
        Assert.Equal("fr it se fr it", Shown());
    }

    /// <summary>
    /// Cells count from the left and 2 is the middle. An outer cell takes two single turns. With
    /// four countries both outer cells show the same one, yet each turns its own way; with three
    /// they are invisible and a click there does nothing.
    /// </summary>
    [Theory]
    [InlineData(5, 0, "-1 -1")]
    [InlineData(4, 0, "-1 -1")]
    [InlineData(4, 4, "1 1")]
    [InlineData(3, 3, "1")]
    [InlineData(3, 2, "")]
    [InlineData(3, 0, "")]
    public void A_click_beside_the_middle_leads_to_what_lies_there(int countries, int clicked, string turns)
    {
        using var loop = new GameLoop();
        var carousel = Scene.Current.Add(new CountryItemViewCarousel { Anchor = Anchor.Center, Width = 900 });
        carousel.Init([.. new[] { "SE", "FR", "IT", "DK", "NO" }.Take(countries).Select(code => new CountryData { Code = code })], 0);
        var heard = new List<int>();
        carousel.Turned += heard.Add;
        loop.Step();
        var cell = carousel.ItemViewPool.GetItemViews().ElementAt(clicked);
        new Player(loop).Tap(cell.Box.Center);
        Assert.Equal((turns, clicked == 2 || turns != ""), (string.Join(' ', heard), cell.Alpha > 0));
    }
}
