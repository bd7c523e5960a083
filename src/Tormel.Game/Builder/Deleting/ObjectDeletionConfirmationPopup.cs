using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Deleting;

/// <summary>Asks before a thing is gone for good. It is back on its cell meanwhile.</summary>
[ViewAsset("ObjectDeletionConfirmationPopupView")]
public sealed class ObjectDeletionConfirmationPopup : SimplePopup
{
    /// <summary>Both take presses half a second after it has opened.</summary>
    const float AnswersAt = 0.36f;

    BrisquellEntity? Thing =>
        Contexts.brisquell.GetEntityWithEntityId(this.BuilderEntity().objectToDelete.Value);

    protected override void Build()
    {
        if (Thing is { } thing)
        {
            var look = Contexts.brisquell.configMap.BoardObjectConfigs[thing.objectId.Value];
            Figure(new StandingFigure(look.Picture, 560), shines: false);
        }
        Add(
            Kit.Title(Localization.KeyBuilderDeleteQuestion),
            // A second tap of the same hand must not throw it away.
            At(
                AnswersAt,
                Kit.Button(Localization.KeyBuilderDeleteYes, Once(Delete), UiButtonStyle.Coral)
                    .Sized(720, 150)
            ),
            At(AnswersAt, Answer(Localization.KeyBuilderDeleteNo))
        );
    }

    void Delete()
    {
        if (Thing is { isDestroyed: false } thing)
            thing.isRequestedBoardObjectDeletion = true;
    }
}
