/// <summary>The challenge on offer.</summary>
public sealed class ChallengeOfferPopupComponent : IComponent
{
    public int Category;
    public int LevelIndex;
}
