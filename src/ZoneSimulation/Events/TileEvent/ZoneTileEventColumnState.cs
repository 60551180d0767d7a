namespace Modules.ZoneSimulation.State;

/// <summary>
/// One column of the board. In <see cref="Value"/>, the low 16 bits tell which rows are empty, and the high 16 bits which are visible.
/// </summary>
[JsonRecord]
public struct ZoneTileEventColumnState
{
    public const int MaxColumnEntries = 16;

    private const int VisibleShift = 16;

    public uint Value;

    public readonly bool IsEmpty(int index) => Get(Row(index));

    public readonly bool IsVisible(int index) => Get(Row(index) + VisibleShift);

    public void SetEmpty(int index, bool isEmpty) => Set(Row(index), isEmpty);

    public void SetVisible(int index, bool isVisible) => Set(Row(index) + VisibleShift, isVisible);

    public readonly string GetBinaryStringRepresentation() => $"{Value >> VisibleShift:b16} {Value & ushort.MaxValue:b16}";

    public readonly override string ToString() => GetBinaryStringRepresentation();

    private static int Row(int columnIndex) =>
        columnIndex is >= 0 and < MaxColumnEntries
            ? columnIndex
            : throw new ArgumentOutOfRangeException(nameof(columnIndex), columnIndex, $"Max value: {MaxColumnEntries}");

    private readonly bool Get(int bit) => (Value & (1u << bit)) != 0;

    private void Set(int bit, bool isSet) => Value = isSet ? Value | (1u << bit) : Value & ~(1u << bit);
}
