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
}
