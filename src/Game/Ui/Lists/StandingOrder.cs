namespace Pallmere.Game.Ui;

/// <summary>Keeps the rows of an open list where they are: a row that moves under the mouse is clicked by mistake.</summary>
public sealed class StandingOrder
{
    private readonly List<EntityId> _places = [];

    /// <summary>The next rows are taken in the order in which they come.</summary>
    public void Clear() => _places.Clear();

    /// <summary>The rows that were there before, in their order, and then the new ones.</summary>
    public List<T> Arrange<T>(IEnumerable<T> rows, Func<T, EntityId> idOf)
    {
        List<T> arranged = [.. rows.OrderBy(row => _places.IndexOf(idOf(row)) is >= 0 and var place ? place : int.MaxValue)];
        _places.Clear();
        _places.AddRange(arranged.Select(idOf));
        return arranged;
    }
}
