namespace Wendlow;

/// The service that knows the creators' codes.
partial class WendlowManager
{
    static readonly PerRun<OlvixCreators?> Creators = new(() => null);

    public static OlvixCreators OlvixCreators
    {
        get => Creators.Value ?? throw NotYet();
        set => Creators.Value = value;
    }
}
