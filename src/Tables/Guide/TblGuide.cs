public enum GuideViewType { kNone, kDialog, kText, kClick, kExplain, kScreenText }

public enum GuideTargetMaskType { kSelf = 1, kRect = 2, kCicle = 3 }

[Table("userguide")]
public class TblUserGuide
{
    public string serverId = null!;
    public List<string> stepList = null!;
    public string preId = null!;
    public bool skip;

    /// <summary>The lowest and the highest player level at which the guide can start. -1 means no limit.</summary>
    public int userLevel1, userLevel2;
    public string triggerEnum = null!, triggerEnum2 = null!, nextId = null!, endScene = null!;
    public int funnelArray;
    public string unusualFinish = null!;
}

[Table("userguidestep")]
public class TblUserGuideStep
{
    public string serverId = null!;
    public GuideViewType stepType;
    public string textId = null!;
    public List<int> textSize = null!;
    public string picId = null!;
    public List<int> textPos = null!;
    public string targetId = null!;
    public int jumpTimer;
    public List<int> tipInfo = null!;
    public string stepTriggerEnum = null!;
    public bool closeGuideUI = true;
    public bool notForce;
    public string skipScene = null!;
    public GuideTargetMaskType targetMaskType = GuideTargetMaskType.kSelf;
    public List<int> handPos = null!;
    public int delayFinishTime;
}

[Table("weakguidestep")]
public class TblWeakGuideStep
{
    public string serverId = null!;
    public int userLevel1, userLevel2;
    public GuideViewType stepType;
    public string textId = null!;
    public List<int> textSize = null!, textPos = null!, handPos = null!;
    public int delayShowTime, repeatCount;
    public string stepTriggerEnum = null!;
    public int bubbleDir;
}
