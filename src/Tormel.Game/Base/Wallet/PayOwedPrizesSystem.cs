namespace Tormel.Game.Base.Wallet;

/// <summary>Hands over what was won just before the game ended last time.</summary>
sealed class PayOwedPrizesSystem(Action<Prize> handOver) : IInitializeSystem
{
    public void Initialize()
    {
        foreach (var prize in Grants.TakeAll())
            handOver(prize);
    }
}
