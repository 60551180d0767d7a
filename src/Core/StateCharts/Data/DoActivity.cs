namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

internal sealed class DoActivity(VertexId state, int instances, StateChartData data) : IStateChartDoActivity
{
    private int _missingInstances = instances;
    private bool _aborted;

    private bool IsActive => !_aborted && !IsCompleted;

    public bool IsCompleted => _missingInstances == 0;

    public bool Complete()
    {
        if (!IsActive) return false;
        _missingInstances--;
        if (IsCompleted) data.OnActivityCompleted(state);
        return true;
    }

    public IStateChartDoActivity? Split()
    {
        if (!IsActive) return null;
        _missingInstances++;
        return this;
    }

    /// <returns>False when there was nothing left to abort.</returns>
    public bool Abort()
    {
        _aborted = true;
        return !IsCompleted;
    }

    public override string ToString() => $"Activity of vertex {state}";
}
