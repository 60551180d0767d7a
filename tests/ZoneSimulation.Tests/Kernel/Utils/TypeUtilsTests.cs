/*
 * Checks the marking and filtering of recipes by unlock level, and the parsing of enum names that
 * suggests a near match by edit distance.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Utils;

public class TypeUtilsTests
{
    [Theory]
    [InlineData(false, false, "1 Unlocked 0, 3 UnlockedNext 0, 3 UnlockedNext 2, 5 Locked 0")]
    [InlineData(false, true, "1 Unlocked 0, 3 UnlockedNext 2, 5 Locked 0")]
    [InlineData(true, false, "1 Unlocked 0, 3 UnlockedNext 0, 3 UnlockedNext 2")]
    public void Recipes_of_the_next_level_are_marked(bool excludeLocked, bool excludeNext, string expected)
    {
        List<ZoneRecipeUnlockInfo> recipes =
        [
            new() { UnlockLevel = 5, UnlockState = UnlockState.Locked },
            new() { UnlockLevel = 3, UnlockState = UnlockState.Locked },
            new() { UnlockLevel = 3, UnlockState = UnlockState.Locked, Amount = 2 },
            new() { UnlockLevel = 1, UnlockState = UnlockState.Unlocked },
        ];

        // The list is changed in place. The lowest level still locked is 3, so its recipes become
        // UnlockedNext, while level 5 stays Locked or is dropped with excludeLocked.
        RecipeListSortUtils.SortByUnlockLevelAndFilter(recipes, excludeLocked, excludeNext);

        // The test sorts by itself, so it does not check the order that the call leaves behind.
        var texts = recipes.OrderBy(recipe => (recipe.UnlockLevel, recipe.Amount))
            .Select(recipe => $"{recipe.UnlockLevel} {recipe.UnlockState} {recipe.Amount}");
        Assert.Equal(expected, string.Join(", ", texts));
    }

    /// <summary>
    /// Distance counts inserted, deleted and replaced letters: flaw becomes lawn by dropping the f
    /// and adding an n.
    /// </summary>
    [Theory]
    [InlineData("flaw", "lawn", 2)]
    [InlineData("", "abc", 3)]
    [InlineData("Energy", "Enrgy", 1)]
    public void Texts_differ_by_single_letters(string s, string t, int distance) =>
        Assert.Equal(distance, EnumUtils.ComputeLevenshteinDistance(s, t));

    [Fact]
    public void A_mistyped_name_is_refused_with_the_closest_one()
    {
        // The flag decides between an exception with a suggestion and a quiet fallback to None,
        // and the suggestion is the name at the smallest distance.
        var refusal = Assert.Throws<ZoneSimulationException>(() => EnumUtils.Parse<Key>("Enrgy", useDefaultOnParsingFailure: false));
        Assert.EndsWith("Did you mean 'Energy'?", refusal.Message);
        Assert.Equal(Key.None, EnumUtils.Parse<Key>("Enrgy", useDefaultOnParsingFailure: true));
    }
}
