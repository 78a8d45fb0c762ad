namespace Tallymar;

/// Balances that are saved, as one page.
public interface IUserDataItemTransactor : IItemTransactor
{
    /// Stored, and the same for all languages.
    string SaveDataPageName { get; }

    void Init(ISaveData saveData);
}
