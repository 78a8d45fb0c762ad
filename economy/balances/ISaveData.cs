namespace Tallymar;

/// Where balances and other records are kept: one page for each kind, found by its name. Names are stored and never change.
public interface ISaveData
{
    /// The object becomes the page: what is changed in it later is saved too, without another call.
    void SetData<T>(T saveData, string pageName);

    /// The page that was set during this run, or a copy of the stored one, which counts only once it has been set. A page that was never
    /// written is a new T: 0 for numbers, null for texts.
    T GetData<T>(string pageName);

    void RemovePage(string pageName);

    /// Removes all pages.
    void Reset();
}
