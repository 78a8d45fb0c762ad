using Gallery;

namespace Tests.Samples;

public sealed class SampleTests
{
    static readonly Sample[] All = Sample.All();

    public static TheoryData<string> Titles => [.. All.Select(sample => sample.Title)];

    [Theory]
    [MemberData(nameof(Titles))]
    public void A_sample_is_made_moves_and_is_drawn_without_an_error(string title)
    {
        var errors = Gallery.Pictures.Take(All.Single(sample => sample.Title == title), new(135, 292), _ => { });

        Assert.True(errors.Count == 0, string.Join("\n", errors));
    }
}
