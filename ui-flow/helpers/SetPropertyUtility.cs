namespace Vistrel;

/// Setters that tell whether they have changed anything, for properties whose change costs work.
public static class SetPropertyUtility
{
    public static bool SetStruct<T>(ref T currentValue, T newValue) where T : struct => Set(ref currentValue, newValue);

    public static bool SetClass<T>(ref T? currentValue, T? newValue) where T : class => Set(ref currentValue, newValue);

    public static bool SetColor(ref SKColor currentValue, SKColor newValue) => Set(ref currentValue, newValue);

    static bool Set<T>(ref T currentValue, T newValue)
    {
        if (EqualityComparer<T>.Default.Equals(currentValue, newValue))
            return false;
        currentValue = newValue;
        return true;
    }
}
