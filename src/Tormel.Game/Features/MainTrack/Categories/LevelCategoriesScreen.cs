/*
 * Shows the main track's levels in two views, each of which clears the screen and builds it anew.
 * ShowCategory lists the groups of a category, with a panel for the next level right below the
 * group that holds it, and ShowLevels lays out the tiles of one group. The fields category and
 * opened tell which view is up, and GoBack uses them to return from a group to its category before
 * it leaves the screen. Levels are started through LevelChoice.
 */
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>All levels of the main track: a tab for each category, in it groups, and in a group its levels.</summary>
[ViewAsset("LevelCategoriesScreen"), ViewAsset("LevelCategoriesScreenNewUI")]
public sealed class LevelCategoriesScreen : FullScreen
{
    /// <summary>
    /// The last category, as they count from 0.
    /// </summary>
    const int Hard = 2;

    /// <summary>
    /// Null while the groups of a category are shown.
    /// </summary>
    LevelGroup? opened;
    int category;

    protected override string Title => Localization.KeyLevelCategoriesScreenTitle;

    protected override bool IsOverDock => true;

    static int HighestLevel => Contexts.sharedInstance.game.levelCategoriesHighestLevel.Value;

    protected override void Build()
    {
        // Adding this flag sets off LevelCategoriesFlagsSystem, which saves it.
        Contexts.game.isLevelCategoriesSeen = true;
        category = CategoryOf(HighestLevel);
        Corner(CoinCounter.Create(88));
        Tabs(
            new(
                ShowCategory,
                ("smile", Localization.KeyLevelCategoriesCategory0TabHeader),
                ("bolt", Localization.KeyLevelCategoriesCategory1TabHeader),
                ("flame", Localization.KeyLevelCategoriesCategory2TabHeader)
            )
            {
                Selected = category,
            }
        );
        ShowCategory(category);
    }

    protected override void GoBack()
    {
        if (opened != null)
            ShowCategory(category);
        else
            base.GoBack();
    }

    /// <summary>
    /// A difficulty above 2 still belongs to the last tab.
    /// </summary>
    static int CategoryOf(int level) => Math.Min(LevelService.GetLevelDifficulty(level), Hard);

    void ShowCategory(int chosen)
    {
        category = chosen;
        opened = null;
        // ShowLevels puts the group's name in the title, so it is set back here.
        Rename(Title);
        Clear();
        var next = NextLevel();
        foreach (var group in LevelGroup.Of(category))
        {
            Add(group.IsDone || group.IsOpen ? Open(group) : Closed(group));
            if (group.Holds(next))
                AddInSight(NextUp(next));
        }
        // The category's end is the first level after it, hence the 1 taken off to ask for its
        // last level.
        if (category == Hard && LevelService.IsLevelComplete(LevelService.GetCategoryEnd(Hard) - 1))
            AddInSight(AnyLevel());
    }

    void ShowLevels(LevelGroup group)
    {
        opened = group;
        Rename(group.Name);
        Clear();
        var levels = new Grid(4) { Spacing = 28, RowSpacing = 28 };
        // When all are won this is group.End: then each tile lies below it and counts as won, and
        // there is none to bring into sight.
        var next = Enumerable
            .Range(group.First, group.Count)
            .FirstOrDefault(static level => !LevelService.IsLevelComplete(level), group.End);
        for (var level = group.First; level < group.End; level++)
            levels.Put(new LevelTile(level, next));
        Add(levels);
        // Tiles were put in level order, so in a group that starts at 12 the tile of level 15 is
        // child 3.
        if (next < group.End)
            BringIntoSight((Element)levels.Children[next - group.First]);
        Add(group.IsDone ? new NextLevelButton() : NextUp(NextLevel()));
    }

    void AddInSight(Element row)
    {
        Add(row);
        BringIntoSight(row);
    }

    /// <summary>
    /// Takes the levels as won in their order: a category that starts at 10 with 3 won gives 13.
    /// With all won it gives the category's end, which no group holds, so ShowCategory adds no
    /// panel for it.
    /// </summary>
    int NextLevel() =>
        LevelService.GetCategoryStartLevel(category)
        + LevelService.GetCompleteLevelsForCategory(category);

    GroupCard Open(LevelGroup group) =>
        new(group.Name, LevelPicture.Of(group.End - 1), group.Done, group.Count, () =>
            ShowLevels(group)
        );

    /// <summary>
    /// The group opens once the level before it is won. Its index is First - 1, which the player
    /// reads as First: a group from index 20 asks for level 20.
    /// </summary>
    static ClosedCard Closed(LevelGroup group) =>
        new(group.Name, Localization.Current.LevelCategoriesLocked($"{group.First}"));

    /// <summary>The tab tells only of its own levels, so it says how many they are.</summary>
    HeroPanel NextUp(int level) =>
        Hero(
            Localization.Current.GameMenuLevel($"{level + 1}"),
            level,
            Localization.Current.LevelCategoriesWonOf(
                $"{LevelService.GetCompleteLevelsForCategory(category)}",
                $"{LevelService.GetCategoryLevelCount(category)}"
            ),
            LevelPicture.Of(level)
        );

    /// <summary>
    /// HighestLevel is a count, and since levels count from 0 it is also the index of the level
    /// after those: with 60 won, the button plays index 60.
    /// </summary>
    static HeroPanel AnyLevel() =>
        Hero(
            Localization.KeyLevelCategoriesRandom,
            HighestLevel,
            Localization.Current.LevelCategoriesWon($"{HighestLevel}"),
            LevelPicture.Surprise
        );

    /// <summary>
    /// The eyebrow follows the difficulty of the level, not the open tab.
    /// </summary>
    static HeroPanel Hero(string title, int level, string won, string picture)
    {
        var eyebrow = LevelService.GetLevelDifficulty(level) switch
        {
            0 => Localization.KeyLevelCategoriesCategory0CurrentLevel,
            1 => Localization.KeyLevelCategoriesCategory1CurrentLevel,
            _ => Localization.KeyLevelCategoriesCategory2CurrentLevel,
        };
        return new HeroPanel(
            new Eyebrow(eyebrow),
            Text(title, UiLabelStyle.HeroTitle),
            Text(won, UiLabelStyle.Copy),
            Button(
                    Localization.KeyChallengeGroupVariantPlay,
                    () => LevelChoice.Play(level),
                    UiButtonStyle.Sun
                )
                .Sized(400, 124)
        )
        {
            Picture = picture,
        };
    }
}
