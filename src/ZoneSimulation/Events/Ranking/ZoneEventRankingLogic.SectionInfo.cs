namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneEventRankingLogic
{
    /// <summary>The places of a ranking that get the same reward.</summary>
    public struct EventRankingSectionInfo
    {
        public int SectionIndex;

        /// <summary>Counted from 0.</summary>
        public int StartRank;

        public int PlayerAmount;

        /// <summary>For every place in the section.</summary>
        public List<ZoneIntData> Rewards;
    }
}
