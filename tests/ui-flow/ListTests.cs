/*
 * Checks random picks from lists, weighted and plain, including what comes back when there is
 * nothing to pick. The game loop supplies the Chance for the draws and raises Logged, through
 * which a test sees whether a failed draw was reported.
 */
namespace Tests.UiFlow;

public sealed class ListTests : IDisposable
{
    readonly GameLoop _loop = new() { Chance = new Chance(1) };

    public void Dispose() => _loop.Dispose();

    sealed record Prize(float Weight) : ListExtension.IRandomizationWeight
    {
        public float GetRandomizationWeight() => Weight;
    }

    [Fact]
    public void Heavier_things_are_drawn_more_often_and_what_has_no_proper_weight_never()
    {
        // Weights count in hundredths, so 0.009 is none.
        Prize[] prizes = [new(0.009f), new(0.5f), new(1.5f), new(float.PositiveInfinity), new(-1)];
        var drawn = Enumerable.Range(0, 4000).Select(_ => prizes.GetWeightedRandomItem()!.Weight).CountBy(weight => weight).ToDictionary();
        Assert.Equal([0.5f, 1.5f], drawn.Keys.Order());
        // Three quarters of the weight, so about 3000 of 4000.
        Assert.InRange(drawn[1.5f], 2850, 3150);
        List<string> told = [];
        _loop.Logged += line => told.Add(line.Text);
        // An empty list gives null silently. A list whose only weight counts as none gives null
        // too, but logs one line.
        Assert.Null(prizes[..0].GetWeightedRandomItem());
        Assert.Empty(told);
        Assert.Null(prizes[..1].GetWeightedRandomItem());
        Assert.Single(told);
    }

    [Fact]
    public void Picks_are_different_places_of_the_list()
    {
        int[] list = [1, 2, 3];
        // Asking for more than there is gives each element once, in no promised order, hence the
        // sorting.
        Assert.Equal(list, list.GetRandomItems(10)!.Order());
        Assert.Equal(2, list.GetRandomItems(2)!.Distinct().Count());
        // Zero picks give null, not an empty list.
        Assert.Null(list.GetRandomItems(0));
        // An empty list of numbers gives the default, 0, which looks like a real element.
        Assert.Equal(0, Array.Empty<int>().GetRandomItem());
    }
}
