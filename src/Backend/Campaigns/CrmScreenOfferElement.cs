namespace Pallmere.Backend.Campaigns;

/// <summary>An element that is only shown or hidden. A game can derive a class from it to show an offer there.</summary>
public class CrmScreenOfferElement : CRMScreenElementBase
{
    public virtual void LoadData(OfferComponentVO data) { }
}
