/*
 * Checks how Terms finds a text by its key in the language in use, fills its named and numbered
 * places, and gives back the key where there is no text.
 */
namespace Tests.Text;

public sealed class TermsTests
{
    [Fact]
    public void Texts_follow_the_language_and_name_themselves_where_they_are_missing()
    {
        using var loop = new GameLoop();
        Terms.Add("en", new Dictionary<string, string> { ["Place"] = "{[city]}, {[country]} {0}", ["Country/fr"] = "France", ["Empty"] = "" });
        Terms.Add("en-GB", new Dictionary<string, string> { ["Place"] = "Somewhere" });
        Assert.Equal("Place", Terms.Get("Place"));
        Terms.Use("en-GB");
        Assert.Equal("Somewhere", Terms.Get("Place"));
        // The key is in en but not in en-GB, and en does not stand in for it.
        Assert.False(Terms.Has("Country/fr"));
        Terms.Use("en");
        // Country/fr is itself a key, so its text France goes in, while {0} stays as it is.
        Assert.Equal("Paris, France {0}", Terms.Get("Place", ("city", "Paris"), ("country", "Country/fr")));
        Assert.Equal("Empty", Terms.Get("Empty"));
    }

    [Fact]
    public void A_misspelt_key_is_an_error_that_names_it_and_plain_words_are_none()
    {
        using var loop = new GameLoop();
        var errors = new List<string>();
        loop.Logged += line => errors.Add(line.Text);
        Terms.Add("en", [new("Tips/Left", "{0} tips left")]);
        Terms.Use("en");

        Assert.Equal(["3 tips left", "Mathilde", "Tips/Lfet"], [Terms.Format("Tips/Left", 3), Terms.OrText("Mathilde"), Terms.Get("Tips/Lfet")]);
        // Only Get reports the unknown key; OrText gives plain words back without an error.
        Assert.Equal(["There is no text \"Tips/Lfet\"."], errors);
    }
}
