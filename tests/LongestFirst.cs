using Tests.Backend;
using Tests.Board;
using Tests.Samples;
using Tests.Service;
using Tests.Startup;
using Tests.Travels;
using Tests.Tutorials;
using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Tests.LongestFirst", "Tests")]

namespace Tests;

/// Begins the longest tests first. If they began last, one core would still be busy with them when all others are done.
public sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] Longest =
    [
        nameof(LongJourneyTests), ScreenFactAttribute.OneWindow, nameof(NewcomerTests), nameof(SampleTests), nameof(KilledGameTests),
        nameof(RivalTests), nameof(SixtyDaysTests), nameof(CitySceneryTests),
    ];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) =>
        collections.OrderBy(it => Array.FindIndex(Longest, it.DisplayName.EndsWith) is var place and >= 0 ? place : Longest.Length)
            .ThenByDescending(it => Type.GetType(it.DisplayName.Split(' ')[^1])?.IsAssignableTo(typeof(WholeGame)));
}
