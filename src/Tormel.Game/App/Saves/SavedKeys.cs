namespace Tormel.Game.App.Saves;

/// <summary>Moves values to the names that they have today.</summary>
public static class SavedKeys
{
    public static void RenameInt(string oldKey, string newKey)
    {
        var store = Host.Current.Store;
        if (!store.Has(oldKey))
            return;
        store.SetInt(newKey, store.GetInt(oldKey));
        store.Delete(oldKey);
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
