using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Blocks.Teaching;

/// <summary>Two blocks on one bar leave together.</summary>
[ViewAsset(LinkedBlocks)]
public sealed class GameMechanicsTutorialPopup : SimplePopup
{
    public const string LinkedBlocks = "GameMechanicsTutorialLinkedBlocks";

    protected override void Build()
    {
        Figure("linked-blocks");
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
