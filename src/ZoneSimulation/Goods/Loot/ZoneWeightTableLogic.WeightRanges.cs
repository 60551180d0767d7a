namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneWeightTableLogic
{
    /// <summary>A possible result of a roll: an item, further rolls in a nested table, or nothing.</summary>
    public struct WeightRange
    {
        public Key Key;
        public string? NestedTableId;
        public int Amount;
        public ulong Weight;
        public bool PickUniqueFromNestedTable;

        public readonly bool IsEmpty => Key == Key.None && string.IsNullOrEmpty(NestedTableId);
    }

    /// <summary>A weight table that is ready to be rolled. <see cref="TotalWeight"/> is always the sum of its ranges' weights.</summary>
    public class WeightRangeList
    {
        public List<WeightRange> Ranges = [];
        public ulong TotalWeight;

        public void Add(WeightRange range)
        {
            Ranges.Add(range);
            TotalWeight += range.Weight;
        }

        /// <summary>
        /// Returns the range for a draw below <see cref="TotalWeight"/>, or an empty one if no range has any weight. With takeOut, the
        /// range can't be found again; empty ranges always stay.
        /// </summary>
        public WeightRange Find(ulong draw, bool takeOut = false)
        {
            for (var i = 0; i < Ranges.Count; i++)
            {
                if (draw < Ranges[i].Weight)
                    return takeOut && !Ranges[i].IsEmpty ? RemoveAt(i) : Ranges[i];

                draw -= Ranges[i].Weight;
            }

            return default;
        }

        /// <summary>Removes the last range with this key and returns it.</summary>
        public WeightRange Remove(Key key)
        {
            var index = Ranges.FindLastIndex(range => range.Key == key);
            if (index < 0)
                throw new ZoneSimulationException($"{GameEnum.GetName(key)} not found in weightrange");

            return RemoveAt(index);
        }

        public WeightRange RemoveAt(int index)
        {
            var range = Ranges[index];
            Ranges.RemoveAt(index);
            TotalWeight -= range.Weight;
            return range;
        }
    }
}
