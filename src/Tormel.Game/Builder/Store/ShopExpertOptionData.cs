namespace Tormel.Game.Builder.Store;

/// <summary>An expert from a list, for cash.</summary>
public sealed record ShopExpertOptionData(string LootId, int Price);
