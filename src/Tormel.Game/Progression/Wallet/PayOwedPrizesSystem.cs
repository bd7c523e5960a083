using Tormel.Game.Progression.MysteryBox;

namespace Tormel.Game.Progression.Wallet;

/// <summary>Hands over what was won just before the game ended last time.</summary>
sealed class PayOwedPrizesSystem : IInitializeSystem
{
    public void Initialize()
    {
        foreach (var prize in Grants.TakeAll())
            MysteryBoxService.HandOver(prize, Vector2.Zero);
    }
}
