namespace Pallmere.Game.Diagnostics;

/// <summary>Calculates the average of the latest values. It is 0 if there are none.</summary>
internal sealed class RunningMean(int capacity)
{
    private readonly Queue<double> _values = new(capacity);

    public bool IsEmpty => _values.Count == 0;

    public double Value => IsEmpty ? 0 : _values.Average();

    public void Add(double value)
    {
        if (_values.Count == capacity)
            _values.Dequeue();
        _values.Enqueue(value);
    }
}
