/// <summary>One change of the outfit, told with "MainUI:BtnAlterCloth".</summary>
public readonly record struct DressAction(DressAction.ActionType Type, ClothPartType PartType, int PartId)
{
    public enum ActionType { None = 0, PutOn = 1, TakeOff = 2 }
}
