namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneEventRankingLogic
{
    /// <summary>Places of a ranking that have the same reward.</summary>
    public struct EventRankingSectionInfo
    {
        public int SectionIndex;

        /// <summary>The first place, counted from 0.</summary>
        public int StartRank;

        public int PlayerAmount;

        /// <summary>The reward for every place in the section.</summary>
        public List<ZoneIntData> Rewards;
    }
}
