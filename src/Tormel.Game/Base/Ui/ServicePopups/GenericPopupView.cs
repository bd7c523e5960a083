using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Base.Ui.ServicePopups;

/// <summary>A title, a text and one button, as handed in.</summary>
[ViewAsset("GenericDebugPopup")]
public sealed class GenericPopupView : SimplePopup
{
    protected override void Build()
    {
        var (title, description, button, action) = LinkedEntity.genericPopupData.Value;
        Add(Title(title), Copy(description), MainAnswer(button, action));
    }
}
