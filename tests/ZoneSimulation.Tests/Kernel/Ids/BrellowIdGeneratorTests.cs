/*
 * Checks the two ranges of ids: runtime ids are negative and editor ids positive, so they can not
 * collide.
 */
namespace Pallmere.ZoneSimulation.Tests.Ids;

public class BrellowIdGeneratorTests
{
    /// <summary>
    /// The index fills the lower 31 bits and the top bit makes the key negative: -2147483648 + 5 =
    /// -2147483643.
    /// </summary>
    [Theory]
    [InlineData(0, int.MinValue)]
    [InlineData(5, -2147483643)]
    [InlineData(int.MaxValue, -1)]
    public void Ids_of_the_running_game_have_the_top_bit_set(int sequenceIndex, int key) =>
        Assert.Equal(new EntityId(key), BrellowIdGenerator.GetRuntimeId(sequenceIndex));

    [Fact]
    public void A_sequence_that_ran_out_is_refused()
    {
        var refusal = Assert.Throws<ArgumentException>(() => BrellowIdGenerator.GetRuntimeId(-1));
        Assert.Equal("Id is out of bounds: 4294967295, Range: [0, 30], BitCount: 31, MaxValue: 2147483647", refusal.Message);
    }

    [Fact]
    public void Ids_of_design_tools_never_repeat()
    {
        var ids = Enumerable.Range(0, 1000).Select(_ => BrellowIdGenerator.GetEditorId()).ToList();
        // Equality with the sorted, distinct ids proves that they strictly increase.
        Assert.Equal(ids.Distinct().Order(), ids);
        Assert.True(ids[0] > 0);
    }
}
