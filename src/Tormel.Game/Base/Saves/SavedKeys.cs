namespace Tormel.Game.Base.Saves;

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
}
