/// <summary>One change of the outfit. It's sent with the event "MainUI:BtnAlterCloth".</summary>
public readonly record struct DressAction(DressAction.ActionType Type, ClothPartType PartType, int PartId)
{
    public enum ActionType { None = 0, PutOn = 1, TakeOff = 2 }
}
