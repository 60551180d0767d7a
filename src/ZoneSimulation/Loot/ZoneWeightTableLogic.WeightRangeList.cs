namespace Modules.ZoneSimulation.Logic;

public partial class ZoneWeightTableLogic
{
    /// <summary>One outcome: an item, rolls in another table, or, with neither, nothing.</summary>
    public struct WeightRange
    {
        public ZoneTypeNames.Key Key;
        public string? NestedTableId;
        public int Amount;
        public ulong Weight;
        public bool PickUniqueFromNestedTable;
    }

    public class WeightRangeList
    {
        public List<WeightRange> Ranges = [];

        /// <summary>The sum of the weights of all ranges.</summary>
        public ulong TotalWeight;

        /// <summary>Takes out the last range of that item.</summary>
        public WeightRange Remove(ZoneTypeNames.Key key)
        {
            var index = Ranges.FindLastIndex(range => range.Key == key);
            if (index < 0)
                throw new ZoneSimulationException($"{GameEnum.GetName(key)} not found in weightrange");

            var removed = Ranges[index];
            Ranges.RemoveAt(index);
            TotalWeight -= removed.Weight;
            return removed;
        }
    }
}
