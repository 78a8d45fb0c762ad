namespace Bench;

/// One thing whose cost we want to know. Whoever derives from it appears in the table.
abstract class Measurement
{
    public abstract string Name { get; }

    public abstract Costs Measure();

    public static IEnumerable<Measurement> All() =>
        from type in typeof(Measurement).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(Measurement)) && !type.IsAbstract
        select (Measurement)Activator.CreateInstance(type)! into made
        orderby made.GetType().Name
        select made;
}
