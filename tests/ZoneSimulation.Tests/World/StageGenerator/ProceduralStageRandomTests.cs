/*
 * Pins the sequence of random numbers for seed 1, which generated stages depend on. The second
 * test relies on the numbers of the first.
 */
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

public class ProceduralStageRandomTests
{
    private readonly ProceduralStageRandom _random = new(1);

    [Fact]
    public void Same_seed_gives_the_servers_numbers()
    {
        Assert.Equal([31, 93, 5, 40, 4], Draw(5, () => _random.Range(0, 100)));
        _random.InitState(1);
        Assert.Equal([8, 0, 2, 0, 6], Draw(5, () => _random.Range(10)));
        _random.InitState(1);
        Assert.Equal([0.1131821f, 0.16426183f, 0.42218497f], Draw(3, () => _random.Range(0f, 1f)));
    }

    [Fact]
    public void Draw_without_a_choice_takes_its_step_too()
    {
        Assert.Equal(5, _random.Range(5, 5));
        // Both calls have a single possible result but still advance the generator, so the next
        // draw gives 5, the third number in the first test.
        _random.Range(0);
        Assert.Equal(5, _random.Range(0, 100));
    }

    /// <summary>
    /// ToList draws the numbers at once and only once; a lazy sequence would draw new ones if
    /// enumerated again.
    /// </summary>
    private static IEnumerable<T> Draw<T>(int count, Func<T> draw) => Enumerable.Range(0, count).Select(_ => draw()).ToList();
}
