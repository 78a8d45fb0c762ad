namespace Wendlow;

/// What a local advertisement praises: one large picture between two small ones, and something that passes in the sky.
public sealed record Poster(string Term, SKColor Sky, SKColor Ground, string Picture, string Left, string Right, string Passing)
{
    public static readonly IReadOnlyList<Poster> All =
    [
        new("Ad/Egypt", Hues.Info, Hues.Gold, "art:pyramids", "palm-tree", "camel", "art:hot-air-balloon"),
        new("Ad/Japan", Hues.Mythic, Hues.Go, "japanese-castle", "art:cherry-tree", "shinto-shrine", "airplane"),
        new("Ad/Sydney", Hues.Play, Hues.Info, "art:opera-house", "sailboat", "dolphin", "art:hot-air-balloon"),
    ];
}
