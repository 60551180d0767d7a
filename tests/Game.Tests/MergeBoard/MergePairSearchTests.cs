namespace Pallmere.Game.Tests;

public sealed class MergePairSearchTests
{
    // The text is a row of cells. Capital letters are hidden, p is a producer, and k and b can be merged with each other. The further right
    // a cell is, the more recently it has changed.
    [Theory]
    [InlineData("a", null, null)]
    [InlineData("AA", null, null)]
    [InlineData("kk", null, null)]
    [InlineData("a.a.a", 4, 2)]
    [InlineData("A..aa", 4, 0)]
    [InlineData("aacC", 2, 3)]
    [InlineData("aAp.p", 4, 2)]
    [InlineData("k.bB", 2, 0)]
    public void The_hint_prefers_producers_then_hidden_items_then_the_newest_and_its_nearest(string row, int? first, int? second)
    {
        var pieces = row.Index().Where(cell => cell.Item != '.').Select(cell => new MergeCandidate(
            EntityId.Invalid, (Key)char.ToLowerInvariant(cell.Item), new(cell.Index, 0), char.IsUpper(cell.Item),
            LastChangedFrame: cell.Index));

        var pair = MergePairSearch.FindBoardItemCombination(
            pieces, type => (char)type switch { 'k' => (Key)'b', 'b' => (Key)'k', _ => type }, type => (char)type == 'p');

        Assert.Equal((first, second), (pair?.First.Cell.X, pair?.Second.Cell.X));
    }
}
