/// <summary>What is in the box.</summary>
public sealed class MysteryBoxPopupComponent : IComponent
{
    public LevelUpRewardType LevelUpRewardType;
    public string? Sprite;
    public string? SkinId;
    public int? CoinAmount;
}
