/*
 * Checks how names loaded at run time work beside the names compiled into an enum. Loaded names
 * are static state for each enum type, so each test that depends on them uses a private enum of
 * its own: Fruit is loaded, Unloaded never is.
 */
namespace Pallmere.ZoneSimulation.Tests.Types;

public class GameEnumTests
{
    private enum Fruit
    {
        None = 0,
        Apple = 3,
    }

    private enum Unloaded
    {
        Known = 1,
    }

    [Fact]
    public void The_design_data_names_values_that_the_build_does_not_know()
    {
        GameEnum<Fruit>.Initialize(new Dictionary<string, Fruit> { ["Pear"] = (Fruit)12, ["Fig"] = (Fruit)(-4) });

        // A loaded name comes back bare. Without one, the type name is put before the compiled
        // name, or before the number if there is none.
        Assert.Equal("Pear", GameEnum.GetName((Fruit)12));
        Assert.Equal("Fruit_Apple", GameEnum.GetName(Fruit.Apple));
        Assert.Equal("Fruit_13", GameEnum.GetName((Fruit)13));

        Assert.True(GameEnum<Fruit>.TryParse("Fig", out var fig));
        Assert.Equal(-4, (int)fig);
        Assert.True(GameEnum<Fruit>.IsDefined(-4));
        // Once names are loaded they alone decide what is defined, so the compiled Apple no longer
        // counts.
        Assert.False(GameEnum<Fruit>.IsDefined("Apple"));
        Assert.False(GameEnum.IsDefined(typeof(Fruit), "Apple"));

        var (names, indices) = GameEnum<Fruit>.GetSortedNameArray();
        Assert.Equal(["Fig", "Pear"], names);
        Assert.Equal(1, indices["Pear"]);
    }

    [Fact]
    public void Two_names_for_one_value_are_refused() => Assert.Throws<ArgumentException>(
        () => GameEnum<Fruit>.CalculateReversedMap(new Dictionary<string, Fruit> { ["Pear"] = (Fruit)12, ["Birne"] = (Fruit)12 }));

    [Fact]
    public void Before_the_names_are_loaded_the_build_answers_what_it_can()
    {
        Assert.False(GameEnum<Unloaded>.TryParse("Known", out _));
        // The returned false means that no answer is possible yet, not that the name is undefined.
        Assert.False(GameEnum<Unloaded>.TryCheckIsDefined("Known", out var isDefined));
        Assert.False(isDefined);
        Assert.True(GameEnum.IsDefined(typeof(Unloaded), "Known"));
        Assert.Throws<InvalidOperationException>(() => GameEnum<Unloaded>.Parse("Known"));
    }
}
