namespace Tormel.Game.Builder.Tutorial;

/// <summary>A word about what is new on a board.</summary>
[ViewAsset("WaterTutorialPopup")]
[ViewAsset("VinesTutorialPopup")]
[ViewAsset("NightTutorialPopup")]
[ViewAsset("StepsTutorialPopup")]
public sealed class BoardNewsPopup : SimplePopup
{
    protected override void Build()
    {
        var (picture, text) = LinkedEntity.asset.Value switch
        {
            "WaterTutorialPopup" => ("windmill", Localization.KeyBuilderNewsWater),
            "VinesTutorialPopup" => ("vine-1", Localization.KeyBuilderNewsVines),
            "NightTutorialPopup" => ("light-3", Localization.KeyBuilderNewsNight),
            _ => ("crate-8", Localization.KeyBuilderNewsSteps),
        };
        Figure("builder/" + picture, 620);
        Add(Kit.Subtitle(text), MainAnswer(Localization.KeyFilmGotIt));
    }
}
