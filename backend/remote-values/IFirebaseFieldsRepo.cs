namespace Olvix;

/// The defaults of the settings that a framework reads. Every class that implements this is found and asked at the start.
public interface IFirebaseFieldsRepo
{
    Task<Dictionary<string, string>> GetDefaults();
}
