namespace Pallmere.Game.Ui;

/// <summary>Keeps the order of rows while a list is open, because a row that moves under the mouse is clicked by mistake.</summary>
public sealed class StandingOrder
{
    private readonly List<EntityId> _places = [];

    /// <summary>Forgets the order. The next rows keep the order in which they are given.</summary>
    public void Clear() => _places.Clear();

    /// <summary>Returns the rows that were there before in their old order, and then the new ones.</summary>
    public List<T> Arrange<T>(IEnumerable<T> rows, Func<T, EntityId> idOf)
    {
        List<T> arranged = [.. rows.OrderBy(row => _places.IndexOf(idOf(row)) is >= 0 and var place ? place : int.MaxValue)];
        _places.Clear();
        _places.AddRange(arranged.Select(idOf));
        return arranged;
    }
}
