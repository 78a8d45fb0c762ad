using Wendlow.Content;

namespace Tests;

/// Prices, rewards and boards are tuned together; whoever changes one of them learns here what it does to the journey.
public class JourneyPaceTests
{
    [Fact]
    public void Each_city_takes_about_as_long_as_planned()
    {
        var content = GameContent.Shipped;
        var journeys = Enumerable.Range(0, 300).Select(seed => new SimulatedTraveller(content, seed).Travel()).ToArray();

        // From the fifth city on, each takes about an hour.
        (double Least, double Most)[] planned = [(7, 14), (14, 28), (30, 55), (35, 70), .. content.Cities.Skip(4).Select(_ => (45.0, 75.0))];
        var medians = planned.Select((_, city) => journeys.Select(it => it[city]).Order().ElementAt(150)).ToArray();
        Assert.All(planned.Zip(medians), it => Assert.InRange(it.Second, it.First.Least, it.First.Most));
    }
}
