using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Blocks.Teaching;

/// <summary>Two blocks on one bar leave together.</summary>
[ViewAsset(LinkedBlocks)]
public sealed class GameMechanicsTutorialPopup : SimplePopup
{
    public const string LinkedBlocks = "GameMechanicsTutorialLinkedBlocks";

    /// <summary>Both go up.</summary>
    static readonly BlockData[] example = [new(default, BlockType.Linked3, new(3, 0, 0))];

    protected override void Build()
    {
        Figure(PilePicture.Of("linked blocks", static () => example));
        Add(
            Title(Localization.KeyLinkedBlocksTitle),
            Copy(Localization.KeyLinkedBlocksCopy),
            MainAnswer(Localization.KeyLinkedBlocksContinue)
        );
    }

    public override void OnDestroyed(GameEntity entity)
    {
        ShowGameMechanicsTutorialPopupSystem.SetTutorialSeen("linked_blocks");
        base.OnDestroyed(entity);
    }
}
