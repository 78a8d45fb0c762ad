namespace Tallymar;

/// Balances that are saved, as one page.
public interface IUserDataItemTransactor : IItemTransactor
{
    /// Stored with every player. With "{0}" in it, each language has a page of its own.
    string SaveDataPageName { get; }

    void Init(ISaveData saveData, string pageName);
}

/// Balances whose page can come from anywhere.
public interface IUserDataItemTransactor<TUserData> : IItemTransactor
{
    /// The page is read once, here, and handed to `set` after every change.
    void Init(Func<TUserData?> get, Action<TUserData> set);
}
