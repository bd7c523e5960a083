using System.Text.Json.Nodes;
using Tormel.Game.Base.Developer;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Worlds;

namespace Tormel.Game.Builder.Saving;

/// <summary>The builder's saved game as a text, to look at or to hand on. One that is put in counts from the next visit on.</summary>
public sealed class BuilderSaveCheats : ICorvaneDebugOption
{
    static readonly string[] keys =
    [
        "PlayerData",
        "Playtime",
        "LastBoardIndex",
        "PermanentWorker",
        "WorldIndex",
        "BoardIndex",
    ];

    static IStore Store => Host.Current.Store;

    public string SavedGame
    {
        get => Export().ToJsonString();
        set => Import(value);
    }

    static JsonObject Export()
    {
        var boards = Configs.BrisquellWorld.GetWorld(WorldFeature.WorldIndex.Value)!.Sequence;
        var all = new JsonObject();
        foreach (var key in keys.Concat(boards.SelectMany(KeysOf)))
            if (Store.Has(key))
                // Numbers stay numbers: they read as no text.
                all[key] = Store.GetString(key) is { Length: > 0 } text ? text : Store.GetInt(key);
        return all;
    }

    static IEnumerable<string> KeysOf(BoardMapData board) =>
        [
            board.SaveKey,
            board.FallbackSaveKey,
            board.IdleSaveKey,
            board.TileImprovementsKey,
            board.QuestOrderSaveKey,
            board.CampLevelSaveKey,
            .. board.Boosts.Select(static boost => "Boosts." + boost.SaveKey),
        ];

    static void Import(string text)
    {
        if (!SafeJson.TryParse<JsonObject>(text, out var all))
        {
            Log.Warn("This is no saved game of the builder");
            return;
        }
        foreach (var (key, value) in all)
            if ((value as JsonValue)?.TryGetValue(out int number) == true)
                Store.SetInt(key, number);
            else if ((value as JsonValue)?.TryGetValue(out string? words) == true)
                Store.SetString(key, words);
        Store.Save();
    }
}
