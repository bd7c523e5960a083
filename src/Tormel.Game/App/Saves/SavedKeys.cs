namespace Tormel.Game.App.Saves;

/// <summary>Moves values to the names that they have today. What is already there gives way.</summary>
public static class SavedKeys
{
    static IStore Store => Host.Current.Store;

    public static void RenameInt(string oldKey, string newKey) =>
        Rename(oldKey, () => Store.SetInt(newKey, Store.GetInt(oldKey)));

    public static void RenameFloat(string oldKey, string newKey) =>
        Rename(oldKey, () => Store.SetFloat(newKey, Store.GetFloat(oldKey)));

    public static void RenameString(string oldKey, string newKey) =>
        Rename(oldKey, () => Store.SetString(newKey, Store.GetString(oldKey)));

    static void Rename(string oldKey, Action copy)
    {
        if (!Store.Has(oldKey))
            return;
        copy();
        Store.Delete(oldKey);
    }

    /// <summary>A value that stands under the new name already is newer and stays.</summary>
    public static void RenameString(string oldKey, string newKey)
    {
        var store = Host.Current.Store;
        if (!store.Has(oldKey))
            return;
        if (!store.Has(newKey))
            store.SetString(newKey, store.GetString(oldKey));
        store.Delete(oldKey);
    }
}
