/*
 * Checks what a WendlowDataManager remembers of the questions that were asked, and how a
 * question's picture is loaded ahead and let go. The memory tests add questions to a manager and
 * read them back, once through a second manager. The picture test runs the preload on the game
 * loop against a small server that fails a given number of times.
 */
using Tallymar;
using Wendlow;

namespace Tests.Questions;

/// What is kept of a question while it is asked, and afterwards.
public sealed class QuestionRecordTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// With room for three, ABCB leaves CB and not ACB: A falls out although the fourth question is
    /// a repeat that merely moves B to the end.
    /// </summary>
    [Theory]
    [InlineData("3", "ABCD", "BCD")]
    [InlineData("3", "ABCB", "CB")]
    [InlineData("3", "ABA", "BA")]
    [InlineData("0", "ABCDEFGHIJK", "BCDEFGHIJK")] // Without a number of its own the list holds ten.
    public void Only_the_latest_questions_are_remembered_and_each_once(string most, string asked, string remembered)
    {
        FirebaseManager.Declare(new Dictionary<string, string> { ["max_recent_questions"] = most });
        var content = new WendlowDataManager(new("http://localhost/"));

        foreach (var letter in asked)
            content.AddRecentQuestion(new() { QuestionId = letter });

        Assert.Equal(remembered, string.Concat(content.GetRecentQuestions().Select(it => (char)it.QuestionId)));
    }

    [Fact]
    public void After_a_restart_it_is_still_known_what_was_asked()
    {
        new WendlowDataManager(new("http://localhost/")).AddRecentQuestion(new() { QuestionId = 7 });
        // The second manager shares no object with the first, so what it knows of question 7 must
        // have been stored outside of both.
        var content = new WendlowDataManager(new("http://localhost/"));
        Assert.Equal((true, false), (content.WasAsked(new() { QuestionId = 7 }), content.WasAsked(new() { QuestionId = 8 })));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void A_picture_is_tried_four_times_and_let_go_wherever_it_came_from(int failures, bool comes)
    {
        using var bitmap = new SKBitmap(4, 4);
        using var server = new SmallServer("200 OK", bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray()) { Failures = failures };
        var question = new WendlowQuestion { ImageUrl = server.Address + "seine.png" };
        var cache = new BackgroundImageCache(cacheLocally: false);

        _loop.Run(() => question.PreloadImage(cache));
        // Held apart from the question, so that the last check can still look at the picture after
        // it was unloaded.
        var picture = question.PreloadedImage;
        // Three failures take four calls and bring the picture. Four failures take four calls as
        // well, since there is no fifth try, and bring none.
        Assert.Equal((comes, Math.Min(failures + 1, 4)), (picture is { Alive: true }, server.Calls));

        question.UnloadImage(cache);
        Assert.False(picture is { Alive: true });
    }
}
