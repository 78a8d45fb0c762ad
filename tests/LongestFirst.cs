using Tests.Backend;
using Tests.Samples;
using Tests.Travels;
using Tests.Tutorials;
using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Tests.LongestFirst", "Tests")]

namespace Tests;

/// If these began last, one core would still be busy with them when all others are done.
public sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] Longest = [nameof(LongJourneyTests), nameof(NewcomerTests), nameof(SampleTests), nameof(KilledGameTests)];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) =>
        collections.OrderBy(it => Array.FindIndex(Longest, it.DisplayName.EndsWith) is var place and >= 0 ? place : Longest.Length);
}
