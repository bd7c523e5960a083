using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.Skins.Collection;

/// <summary>Makes an entity for every skin of the catalogue.</summary>
sealed class SkinInitializeSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => CreateSkins(Configs.TormelSkins.GetSkins());

    public void CreateSkins(IEnumerable<SkinData> skins)
    {
        var first = Configs.TormelSkins.DefaultBlockSkinId;
        foreach (var data in skins)
        {
            var isFree = data.UnlockedByDefault == true;
            if (isFree && data.Type == SkinType.Blocks && data.Id != first)
                continue;
            var skin = CreateSkinEntity(data);
            skin.isSkinUnlocked = skin.isSkinSeen = isFree;
        }
    }

    public GameEntity CreateSkinEntity(SkinData data)
    {
        var skin = contexts.game.CreateEntity();
        skin.isSkinInitializing = true;
        skin.AddSkinId(data.Id);
        skin.AddSkinType(data.Type);
        skin.AddSkinData(data);
        skin.AddSkinUnlockType(data.UnlockType);
        if (SkinService.GetSkinUnlockOrder(data.Id) is >= 0 and var order)
            data.UnlockOrder = order;
        skin.AddSkinUnlockOrder(data.UnlockOrder);
        return skin;
    }
}
