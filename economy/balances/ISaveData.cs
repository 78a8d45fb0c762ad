namespace Tallymar;

/// Where balances and other records are kept: one page for each kind, found by its name. Names are stored and never change.
public interface ISaveData
{
    /// The object becomes the page: what is changed in it later is saved too, without another call.
    void SetData<T>(T saveData, string pageName);

    /// The page set during this run, or a copy of the stored one, which counts only once it is set. Before the first write: a new T, or null for a text.
    T GetData<T>(string pageName);

    void RemovePage(string pageName);
    void Reset();
}
