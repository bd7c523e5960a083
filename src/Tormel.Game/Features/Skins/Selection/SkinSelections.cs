using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.Skins.Selection;

/// <summary>Makes the cell that suits the way in which a skin is won.</summary>
static class SkinSelections
{
    static readonly Dictionary<string, Func<Scope, GameEntity, SkinSelectionBase>> templates = new()
    {
        ["Buy"] = static (scope, skin) => new SkinSelectionBuyUnlockView(scope, skin),
        ["Instagram"] = static (scope, skin) => new SkinSelectionInstagramUnlockView(scope, skin),
        ["Level"] = static (scope, skin) => new SkinSelectionLevelUnlockView(scope, skin),
        ["Progress"] = static (scope, skin) => new SkinSelectionProgressUnlockView(scope, skin),
        ["Rewarded"] = static (scope, skin) => new SkinSelectionRewardedUnlockView(scope, skin),
        ["Time"] = static (scope, skin) => new SkinSelectionTimeUnlockView(scope, skin),
    };

    public static SkinSelectionBase Make(Scope scope, GameEntity skin)
    {
        var cell = Choose(skin.skinUnlockType.Value)(scope, skin);
        cell.RefreshView();
        return cell;
    }

    /// <summary>Where nothing is to be said about the way, a plain cell will do.</summary>
    static Func<Scope, GameEntity, SkinSelectionBase> Choose(SkinUnlockType wanted)
    {
        foreach (var (type, template) in Configs.Skin.SelectionTemplates)
            if (type == wanted && templates.TryGetValue(template, out var make))
                return make;
        return static (scope, skin) => new(scope, skin);
    }
}
