using Tormel.Game.Blocks.Levels;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>The player's paint, and how far the little worlds are filled with it.</summary>
public static class PaintballsExtensions
{
    public const string PAINTBALLS_CURRENCY_ID = CurrencyService.PaintballsId;

    /// <summary>Coins for a full building are owed under this name until they are paid.</summary>
    internal const string Place = "building_meta";

    static IPaintballsConfig Config => Configs.Paintballs;

    /// <summary>Levels of the main track bring paint.</summary>
    public static bool Enabled =>
        Config.Enable
        && Unlocks.Reached(Config.UnlockLevel)
        && LevelService.HasLevelType
        && LevelService.CurrentLevelType == LevelService.MainTrack;

    public static int GetPaintballsAmount() => CurrencyService.GetBalance(PAINTBALLS_CURRENCY_ID);

    /// <summary>A negative value takes some away.</summary>
    public static void AddPaintballs(int value) =>
        CurrencyService.Add(PAINTBALLS_CURRENCY_ID, value);

    /// <summary>False, and nothing is taken, when there is too little.</summary>
    public static bool SpendPaintballs(int value) =>
        CurrencyService.TryTake(PAINTBALLS_CURRENCY_ID, value);

    /// <summary>Buildings of the little world that is being filled.</summary>
    internal static IReadOnlyList<DioramaBuilding> CurrentBuildings(this GameContext game) =>
        Config.Dioramas[game.paintballCurrentCategoryIndex.Value].Buildings;

    extension(GameContext game)
    {
        /// <summary>Paint that the present building lacks; more than anybody has when all are full.</summary>
        public int PaintballsLeftToFill() =>
            game.paintballsCurrentItemIndex.Value >= game.CurrentBuildings().Count
                ? int.MaxValue
                : game.PaintballsPrice() - game.paintballsCurrentFillAmount.Value;

        internal int PaintballsPrice() =>
            Config.GetPrice(
                game.paintballsCurrentItemIndex.Value,
                game.paintballCurrentCategoryIndex.Value
            );

        /// <summary>How full the present building is, from 0 to 1.</summary>
        internal float PaintballsFillShare() =>
            game.paintballsCurrentItemIndex.Value < game.CurrentBuildings().Count
                ? (float)game.paintballsCurrentFillAmount.Value
                    / Math.Max(1, game.PaintballsPrice())
                : 0;

        /// <summary>Hands over paint. Icons of it fly from where it was won, if that is told.</summary>
        public GameEntity CollectPaintballs(int amount)
        {
            AddPaintballs(amount);
            var entity = game.CreateEntity();
            entity.AddPaintballsCollected(amount);
            return entity;
        }

        public GameEntity CollectPaintballsAt(Vector2 screenPosition, int amount)
        {
            var entity = game.CollectPaintballs(amount);
            entity.AddCurrencySourceScreen(screenPosition);
            return entity;
        }

        public GameEntity CollectPaintballsAt(Vector3 worldPosition, int amount)
        {
            var entity = game.CollectPaintballs(amount);
            entity.AddCurrencySourceWorld(worldPosition);
            return entity;
        }

        /// <summary>
        /// Puts paint of the player into the present building. It leaves the purse and is in the building within one save, and so do
        /// the coins for a full one.
        /// </summary>
        /// <returns>The building is full.</returns>
        internal bool Pour(int amount)
        {
            if (!SpendPaintballs(amount))
                return false;
            SetFill(game, game.paintballsCurrentFillAmount.Value + amount);
            return game.CompleteWhenFull();
        }

        /// <summary>A building that needs no more paint is done, also when it has got cheaper meanwhile.</summary>
        internal bool CompleteWhenFull()
        {
            if (game.PaintballsLeftToFill() > 0)
                return false;
            SetIndex(game, game.paintballsCurrentItemIndex.Value + 1);
            SetFill(game, 0);
            Grants.Owe(new(Place, LevelUpRewardType.Coin, game.PaintballsReward()));
            return true;
        }

        /// <summary>Coins for the building that was filled last.</summary>
        internal int PaintballsReward() =>
            Config.GetCoinReward(
                game.paintballsCurrentItemIndex.Value,
                game.paintballCurrentCategoryIndex.Value
            );

        /// <summary>Goes on with the next little world; after the last one nothing follows.</summary>
        internal void IncrementCurrentCategoryIndex() =>
            game.ReplacePaintballCurrentCategoryIndex(
                Math.Clamp(
                    game.paintballCurrentCategoryIndex.Value + 1,
                    0,
                    Config.Dioramas.Count - 1
                )
            );
    }

    extension(Contexts contexts)
    {
        /// <summary>The present little world has all its colours.</summary>
        public bool IsAllObjectsFilledWithPaintballs() =>
            contexts.game.hasPaintballsCurrentItemIndex
            && contexts.game.paintballsCurrentItemIndex.Value
                >= contexts.game.CurrentBuildings().Count;

        public bool IsNextPaintballDioramaAvailable() =>
            contexts.game.hasPaintballCurrentCategoryIndex
            && contexts.game.paintballCurrentCategoryIndex.Value < Config.Dioramas.Count - 1;
    }

    internal static void SetIndex(GameContext game, int index)
    {
        PaintballsSaves.Index[game.paintballCurrentCategoryIndex.Value] = index;
        game.ReplacePaintballsCurrentItemIndex(index);
    }

    internal static void SetFill(GameContext game, int amount)
    {
        PaintballsSaves.Fill[game.paintballCurrentCategoryIndex.Value] = amount;
        game.ReplacePaintballsCurrentFillAmount(amount);
    }
}
