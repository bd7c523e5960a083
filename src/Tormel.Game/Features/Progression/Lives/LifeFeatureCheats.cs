using Tormel.Game.Base.Developer;

namespace Tormel.Game.Features.Progression.Lives;

public sealed class LifeFeatureCheats : ICorvaneDebugOption
{
    /// <summary>Which kind of lives; the first one as long as this names none.</summary>
    public string LifeCategoryId { get; set; } = "";

    public int Amount { get; set; } = 1;

    public int LeftLives => LivesFeatureService.GetLives(ValidLifeCategoryId);

    string ValidLifeCategoryId
    {
        get
        {
            var all = Configs.Lives.AllLifeCategories;
            if (!all.Any(one => one.CategoryId == LifeCategoryId) && all.Count > 0)
                LifeCategoryId = all[0].CategoryId;
            return LifeCategoryId;
        }
    }

    public void AddLives() => Request(LifeOperation.Add);

    public void SubtractLives() => Request(LifeOperation.Subtract);

    public void SetLives() => Request(LifeOperation.Set);

    void Request(LifeOperation operation) =>
        Contexts
            .sharedInstance.game.CreateEntity()
            .AddLifeOperationRequest(ValidLifeCategoryId, operation, Amount);
}
