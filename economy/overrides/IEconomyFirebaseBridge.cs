namespace Tallymar;

/// Where the economy gets numbers that the service sets.
public interface IEconomyFirebaseBridge
{
    int GetInt(string key);
}
